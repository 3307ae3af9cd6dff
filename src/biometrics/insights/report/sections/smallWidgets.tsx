/*
 * Renders three small pieces of the weekly report: a title with its description, a plain tip text,
 * and a tip banner that opens a page when pressed. They draw from their props alone and keep no
 * state.
 */
import { StyleSheet, View } from 'react-native';

import { navigateByName } from '#core/navigation';
import { RivuzeBanner } from '#ui/banners';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sectionStyles } from './sectionStyles';

/**
 * The width is an upper bound, the height is fixed: in a parent 360 wide, the banner's box becomes
 * 360 by 200.
 */
const BANNER_BOX = { width: 400, height: 200 };

export function InsightsWidgetTemplate(props: { title: string; description: string }) {
  return (
    <View testID="insights-test-widget-wrapper" style={[sectionStyles.section, styles.apart]}>
      <RivuzeText style={rivuzeFontsV2.h5}>{props.title}</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.medium}>{props.description}</RivuzeText>
    </View>
  );
}

export function FitnessTipText({ text }: { text: string }) {
  return <RivuzeText testID="fitness-tip-card-text">{text}</RivuzeText>;
}

export function Intervention(props: { text: string; navigateAction: { navigateToPage: string } }) {
  return (
    <View style={styles.bannerBox}>
      <RivuzeBanner
        isTip
        bannerID="intervention-banner"
        testID="intervention-banner-test-id"
        actionIconType="none"
        bodyText={props.text}
        onBannerPress={() => navigateByName(props.navigateAction.navigateToPage)}
      />
    </View>
  );
}

/**
 * The components above read this only while rendering, when the module has long been evaluated.
 */
const styles = StyleSheet.create({
  apart: { marginTop: rivuzeSpacing.large },
  // Most phones are narrower than the box.
  bannerBox: { ...BANNER_BOX, maxWidth: '100%' },
});
