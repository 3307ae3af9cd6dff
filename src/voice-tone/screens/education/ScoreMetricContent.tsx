import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePrivacyFaqUrl } from '#identity/privacy-faq';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { calculateColumns } from '../../parts';
import { VbmConversationEmptyNoAccessory } from '../../pictures';
import { vbmL10n } from '../../strings';
import { BrandColorSpace, PuzzledPeople } from './blocks/fillers';
import { BlockText, BlockTitle } from './blocks/texts';
import { ToneAndPrivacy } from './blocks/ToneAndPrivacy';
import { ToneInDailyLife } from './blocks/ToneInDailyLife';
import { UnderstandingYourResults } from './blocks/UnderstandingYourResults';
import { navigateToBandGuide } from './navigateToBandGuide';
import { navigateToLearnAboutPrivacyWithUrl } from './privacy';

const { brand000, coreWhite } = rivuzeColorsV2;

function Trends() {
  return (
    <View style={[styles.section, styles.brand]}>
      <BlockTitle text="score_metric_trends_title" testID="vbm-score-metric-page-trends-title" />
      <BlockText
        text="score_metric_trends_description"
        testID="vbm-score-metric-page-trends-description"
      />
    </View>
  );
}

function AnalyzeConversation() {
  return (
    <View style={[styles.section, styles.brand]}>
      <BlockTitle
        text="score_metric_conversation_title"
        testID="vbm-score-metric-page-conversation-title"
      />
      <BlockText
        text="score_metric_conversation_description"
        testID="vbm-score-metric-page-conversation-description"
      />
    </View>
  );
}

function UsingYourBand() {
  return (
    <View style={styles.section}>
      <BlockTitle
        text="score_metric_using_band_title"
        testID="vbm-score-metric-page-using-band-title"
      />
      <BlockText
        text="score_metric_using_band_description"
        testID="vbm-score-metric-page-using-band-description"
      />
      <View style={styles.link}>
        <RivuzeLinkButton
          testID="vbm-score-metric-page-using-band-link"
          text={vbmL10n.getString('score_metric_using_band_link')}
          onPress={navigateToBandGuide}
        />
      </View>
    </View>
  );
}

function UsingApp() {
  const grid = calculateColumns(useSafeWindowDimensions().width);
  const { twoColWidth, fourColWidth, leftMargin, minorColumnWidth } = grid;
  return (
    <View style={styles.app}>
      <View style={{ width: twoColWidth + leftMargin, paddingLeft: leftMargin }}>
        <VbmConversationEmptyNoAccessory width="100%" height={twoColWidth} />
      </View>
      <View
        style={[
          styles.texts,
          { width: fourColWidth + minorColumnWidth, paddingLeft: minorColumnWidth },
        ]}
      >
        <BlockTitle
          text="score_metric_using_app_title"
          testID="vbm-score-metric-page-using-app-title"
        />
        <BlockText
          text="score_metric_using_app_description"
          testID="vbm-score-metric-page-using-app-description"
        />
      </View>
    </View>
  );
}

function Frame({ children }: { children?: ReactNode }) {
  const privacyUrl = usePrivacyFaqUrl();
  return (
    <View style={styles.page}>
      <ToneInDailyLife />
      <Trends />
      <AnalyzeConversation />
      {children}
      <UsingApp />
      <PuzzledPeople colorTop={coreWhite} colorBottom={brand000} />
      <UnderstandingYourResults backgroundColor={styles.brand} />
      <View testID="vbm-score-metric-page-tone-and-privacy" style={styles.brand}>
        <BrandColorSpace />
        <ToneAndPrivacy
          onPress={() =>
            navigateToLearnAboutPrivacyWithUrl(privacyUrl, 'vbm_score_metric_privacy_press')
          }
        />
      </View>
    </View>
  );
}

/** All explanations of tone. */
export const ScoreMetricWithAccessoryContent = memo(function ScoreMetricWithAccessoryContent() {
  return (
    <Frame>
      <UsingYourBand />
    </Frame>
  );
});

/** All explanations of tone, without those of the band's microphone. */
export const ScoreMetricContent = memo(function ScoreMetricContent() {
  return <Frame />;
});

const styles = StyleSheet.create({
  page: { backgroundColor: coreWhite },
  section: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.medium,
  },
  brand: { backgroundColor: brand000 },
  link: { alignItems: 'flex-start' },
  app: { flexDirection: 'row', alignItems: 'center', paddingVertical: rivuzeSpacing.medium },
  texts: { gap: rivuzeSpacing.small },
});
