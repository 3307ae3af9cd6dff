import { type PropsWithChildren, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { navigateByName } from '#core/navigation';
import { CaretIcon } from '#ui/icons';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { ThreeMetricComparison, TwoMetricComparison } from '../../cards/comparisons';
import { InsightSvg } from '../../cards/InsightSvg';
import { TREND_ICON_SIZE } from '../../cards/metricParts';
import { logImpression, weeklyInsightsLogEvents as events } from '../events';
import type {
  ComparisonContent,
  ContributingFactorProps,
  KeepAnEyeOutProps,
} from '../records/readers';
import { getString } from '../strings';
import { sectionStyles } from './sectionStyles';
import { useFirstShowing } from './useFirstShowing';

const ICON_SIZE = 24;
const TOGGLE_SIZE = 37;

function Heading({ icon, header }: { icon: string; header: string }) {
  return (
    <View style={sectionStyles.row}>
      <InsightSvg imageUri={icon} width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText role="heading" style={styles.heading}>
        {header}
      </RivuzeText>
    </View>
  );
}

function WidgetContentWithMessage({ message, variance, ...periods }: ComparisonContent) {
  return (
    <>
      <RivuzeText style={sectionStyles.message}>{message}</RivuzeText>
      {variance ? (
        <ThreeMetricComparison {...periods} {...variance} />
      ) : (
        <TwoMetricComparison {...periods} />
      )}
    </>
  );
}

const openVideos = () => navigateByName('MyLabsBrowsePageWrapper', { sleepSingleFilters: [] });

export function KeepAnEyeOut(props: KeepAnEyeOutProps) {
  useFirstShowing(() => logImpression(props.analyticsId, 'Keep an Eye Out'));

  return (
    <View style={sectionStyles.section}>
      <Heading {...props} />
      <RivuzeText style={sectionStyles.title}>{props.title}</RivuzeText>
      <WidgetContentWithMessage {...props.content} />
      {props.domain === 'Sleep' && (
        <Pressable role="link" onPress={openVideos} style={styles.link}>
          <RivuzeText style={styles.linkText}>
            {getString('weekly_report_see_videos_text')}
          </RivuzeText>
        </Pressable>
      )}
    </View>
  );
}

export function GoodJobWidget({
  children,
  ...heading
}: PropsWithChildren<{ icon: string; header: string }>) {
  return (
    <View style={[sectionStyles.section, styles.tinted]}>
      <Heading {...heading} />
      {children}
    </View>
  );
}

export function ContributingFactor({ title, analyticsId, ...props }: ContributingFactorProps) {
  const [isExpanded, setIsExpanded] = useState(props.isExpanded);

  useFirstShowing(() => {
    if (analyticsId) events.logContributingFactorImpressionEvent(analyticsId, title);
  });

  function toggle() {
    if (analyticsId) events.logContributingFactorToggleEvent(analyticsId, title, !isExpanded);
    setIsExpanded(!isExpanded);
  }

  return (
    <View style={styles.factor}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={toggle}
        style={sectionStyles.row}
      >
        <View style={styles.rest}>
          <RivuzeText style={[sectionStyles.title, rivuzeFontsV2.h5]}>{title}</RivuzeText>
          <View style={sectionStyles.row}>
            <InsightSvg
              imageUri={props.aboveTheFoldIcon}
              width={TREND_ICON_SIZE}
              height={TREND_ICON_SIZE}
            />
            <RivuzeNumberLockup size="medium" valueUnitPairs={props.aboveFoldMetric} />
          </View>
        </View>
        <View style={[styles.toggle, { transform: [{ rotate: isExpanded ? '270deg' : '90deg' }] }]}>
          <CaretIcon width={ICON_SIZE} height={ICON_SIZE} color={colors.brand800} />
        </View>
      </Pressable>
      {isExpanded && <WidgetContentWithMessage {...props.content} />}
    </View>
  );
}

export function InsightsWeeklyReportFooter({ icon, text }: { icon: string; text: string }) {
  return (
    <View style={[sectionStyles.row, styles.footer]}>
      <InsightSvg imageUri={icon} width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText style={[sectionStyles.message, styles.footerText]}>{text}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...rivuzeFontsV2.capsSmall, color: colors.core800 },
  link: { minHeight: minTouchSize, justifyContent: 'center' },
  linkText: { ...rivuzeFontsV2.h5, color: colors.lightBaseLink },
  tinted: { backgroundColor: colors.core100 },
  factor: {
    padding: rivuzeSpacing.insideGutter,
    gap: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: colors.coreWhite,
  },
  rest: { flex: 1 },
  toggle: {
    width: TOGGLE_SIZE,
    height: TOGGLE_SIZE,
    borderRadius: TOGGLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.core100,
  },
  footer: {
    minHeight: 66,
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: colors.core200,
  },
  footerText: { flexShrink: 1 },
});
