import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { IcoInfo } from '#ui/icons';
import {
  createNumberLockupFormatPropsDurationHrMinSecOrHMS,
  createNumberLockupFormatPropsPercentage,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { capitals, minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  type DateFormatType,
  getPEBinEmoji,
  getPEBinName,
  neutralPEBin,
  type PEBinPercentageDistribution,
} from '../../../data/records';
import { vbmDomainLogEvent } from '../../../features';
import { InlineImage, LabeledEmotionHistogram } from '../../../parts';
import { vbmL10n } from '../../../strings';

const { getString } = vbmL10n;

const EMOTION_HISTOGRAM_TEST_ID = 'emotion-histogram';
const TOTAL_DURATION_TEST_ID = 'total-duration';

const EMOJI_SIZE = 16;
const NeutralEmoji = getPEBinEmoji(neutralPEBin);
const ICON = { width: 18, height: 18, color: rivuzeColorsV2.brand600 };

interface ToneSummaryHeaderProps {
  dateFormatType: DateFormatType;
  hasData: boolean;
  /** Whether a conversation is still being analyzed. */
  isPending?: boolean;
}

function getEmptyTitle({ dateFormatType, isPending }: Omit<ToneSummaryHeaderProps, 'hasData'>) {
  if (isPending) return 'vbm_sessions_cell_processing';
  return dateFormatType === 'historical'
    ? 'hero_card_header_no_results_historical'
    : 'hero_card_header_no_results_today';
}

export const ToneSummaryHeader = memo(function ToneSummaryHeader({
  dateFormatType,
  hasData,
  isPending = false,
}: ToneSummaryHeaderProps) {
  const emptyTitle = getEmptyTitle({ dateFormatType, isPending });

  return (
    <View testID="tone-summary-header" style={styles.header}>
      <RivuzeText role="heading" testID="tone-summary-header-text" style={styles.title}>
        {getString(hasData ? 'hero_card_header_summary' : emptyTitle)}
      </RivuzeText>
      {hasData && (
        <RivuzeText style={styles.subHeader}>{getString('hero_card_header_sub_header')}</RivuzeText>
      )}
    </View>
  );
});

interface ToneSummaryNeutralProps {
  neutralPercentage: number;
  hasData: boolean;
  totalDurationMillis?: number;
}

/** The share of neutral speech, which the histogram leaves out, and the total duration. */
const ToneSummaryNeutral = memo(function ToneSummaryNeutral({
  neutralPercentage,
  hasData,
  totalDurationMillis,
}: ToneSummaryNeutralProps) {
  return (
    <View style={styles.neutral}>
      {NeutralEmoji && (
        <NeutralEmoji
          width={EMOJI_SIZE}
          height={EMOJI_SIZE}
          accessibilityLabel={getPEBinName(neutralPEBin)}
        />
      )}
      <RivuzeText style={styles.label}>{getString('hero_card_neutral')}</RivuzeText>
      <RivuzeNumberLockup
        size="tiny"
        {...createNumberLockupFormatPropsPercentage(hasData ? neutralPercentage : undefined)}
        testID="neutral-number-lockup"
      />
      {totalDurationMillis !== undefined && (
        <View testID={TOTAL_DURATION_TEST_ID} style={styles.total}>
          <RivuzeText style={styles.label}>{getString('hero_card_duration_divider')}</RivuzeText>
          <RivuzeText style={styles.label}>{getString('hero_card_duration_total')}</RivuzeText>
          <RivuzeNumberLockup
            size="tiny"
            {...createNumberLockupFormatPropsDurationHrMinSecOrHMS(totalDurationMillis)}
          />
        </View>
      )}
    </View>
  );
});

function learnMore() {
  void vbmDomainLogEvent({ name: 'vbm_home_click_score', attributes: {}, metrics: {} });
  navigate('VBMScoreMetricDetailPage');
}

/** The link to the explanation of the figures. */
export const LearnMore = memo(function LearnMore() {
  return (
    <Pressable
      role="button"
      testID="tone-summary-learn-more"
      onPress={learnMore}
      style={styles.learnMore}
    >
      <RivuzeText style={styles.link}>{getString('hero_card_learn_more')}</RivuzeText>
      <InlineImage SVG={IcoInfo} svgProps={ICON} />
    </Pressable>
  );
});

interface ToneSummaryProps extends ToneSummaryHeaderProps {
  histogramData: PEBinPercentageDistribution;
  totalDurationMillis?: number;
}

export function ToneSummary({
  histogramData,
  dateFormatType,
  hasData,
  isPending,
  totalDurationMillis,
}: ToneSummaryProps) {
  return (
    <>
      <ToneSummaryHeader dateFormatType={dateFormatType} hasData={hasData} isPending={isPending} />
      <View testID={EMOTION_HISTOGRAM_TEST_ID} style={styles.histogram}>
        <LabeledEmotionHistogram histogramData={histogramData} type="WITHOUT_NEUTRAL" />
      </View>
      <ToneSummaryNeutral
        neutralPercentage={histogramData[neutralPEBin]}
        hasData={hasData}
        totalDurationMillis={totalDurationMillis}
      />
      <LearnMore />
    </>
  );
}

const styles = StyleSheet.create({
  header: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  subHeader: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  histogram: { marginVertical: rivuzeSpacing.base },
  neutral: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
  },
  total: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core800 },
  learnMore: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: rivuzeSpacing.tiny,
    minHeight: minTouchSize,
    marginTop: rivuzeSpacing.small,
  },
  link: {
    ...rivuzeFontsV2.linkSmall,
    ...capitals,
  },
});
