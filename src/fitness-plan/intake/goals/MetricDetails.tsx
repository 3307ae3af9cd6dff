import { createElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeShadowsV2 as shadows,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { RivuzeNumberLockupBlackWithLoading, SecondaryMetric } from './figures';
import {
  getMetricDetailsUnit,
  getSecondaryMetricsGoalHeadlineToValueMap,
  getSecondaryMetricsSkeletonData,
  getShownValue,
  type GoalMetricsBeta3,
  type GoalMetricUnit,
  type SecondaryMetricRow,
} from './goalMetrics';
import { getMetricDetailsGoalHeadlineIcon } from './goalPictures';
import {
  getMetricDetailsGoalHeadline,
  getMetricDetailsGoalInfo,
  getMetricDetailsGoalStateTextIntake,
  getMetricDetailsGoalStateTextMini,
} from './goalTexts';

interface WithRange {
  goal: OutcomeGoalTypeEnum;
  /** The normal range's lower end. Only body fat has such a range. */
  bodyFatPercentageRangeLow?: number;
  bodyFatPercentageRangeHigh?: number;
}

function MetricCard(props: WithRange & { stateText: string; children: ReactNode }) {
  const {
    goal,
    stateText,
    bodyFatPercentageRangeLow: low,
    bodyFatPercentageRangeHigh: high,
  } = props;
  const icon = getMetricDetailsGoalHeadlineIcon(goal);

  return (
    <View style={styles.card}>
      <View style={styles.headline}>
        {icon &&
          createElement(icon, { width: ICON_SIZE, height: ICON_SIZE, color: colors.coreDark })}
        <RivuzeText role="heading" style={styles.headlineText}>
          {getMetricDetailsGoalHeadline(goal)}
        </RivuzeText>
      </View>
      <View>
        <RivuzeText style={styles.state}>{stateText}</RivuzeText>
        {props.children}
      </View>
      <View style={styles.divider} />
      <RivuzeText style={styles.info}>{getMetricDetailsGoalInfo(goal, low, high)}</RivuzeText>
    </View>
  );
}

interface MetricDetailsBeta2Props extends WithRange {
  /** The figure. Undefined while it loads, and null if it wasn't measured. */
  value?: number | null;
  unit?: GoalMetricUnit;
}

/** Shows the figure of the person's goal. */
export const MetricDetailsBeta2 = ({ value, unit = 'NONE', ...props }: MetricDetailsBeta2Props) => (
  <MetricCard {...props} stateText={getMetricDetailsGoalStateTextIntake(props.goal)}>
    <RivuzeNumberLockupBlackWithLoading
      size="huge"
      value={value}
      unit={getMetricDetailsUnit(unit)}
      unitTextStyle={styles.largeUnit}
    />
  </MetricCard>
);

/** The rows of the other figures. Without a measurement, all of them are empty. */
function rowsOf(
  goal: OutcomeGoalTypeEnum,
  metrics?: GoalMetricsBeta3 | null,
): SecondaryMetricRow[] {
  if (metrics) return getSecondaryMetricsGoalHeadlineToValueMap(metrics);
  const rows = getSecondaryMetricsSkeletonData(goal);
  return metrics === null ? rows.map((row) => ({ ...row, value: null })) : rows;
}

interface MetricDetailsBeta3Props extends WithRange {
  /** The goal's figures. Undefined while they load, and null if there are none. */
  goalInfo?: GoalMetricsBeta3 | null;
  /** Whether the figures are on the page with a running plan's newest measurement. */
  inMiniResults: boolean;
}

/** Shows the figure of the person's goal, with the other figures of the measurement. */
export function MetricDetailsBeta3({ goalInfo, inMiniResults, ...props }: MetricDetailsBeta3Props) {
  const { goal } = props;
  const getStateText = inMiniResults
    ? getMetricDetailsGoalStateTextMini
    : getMetricDetailsGoalStateTextIntake;
  const rows = rowsOf(goal, goalInfo);

  return (
    <MetricCard {...props} stateText={getStateText(goal)}>
      <RivuzeNumberLockupBlackWithLoading
        size="huge"
        value={goalInfo && getShownValue(goalInfo)}
        unit={getMetricDetailsUnit(goalInfo?.goalMetric.metricUnit ?? 'NONE')}
        unitTextStyle={styles.largeUnit}
      />
      {rows.length > 0 && (
        <View style={styles.secondary}>
          {rows.map((row) => (
            <SecondaryMetric key={row.headline} {...row} />
          ))}
        </View>
      )}
    </MetricCard>
  );
}

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  card: {
    ...shadows.shadow100,
    gap: spacing.base,
    padding: spacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: colors.coreWhite,
  },
  headline: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  headlineText: { ...fonts.h5, flexShrink: 1, color: colors.coreDark },
  state: { ...fonts.base, color: colors.core800 },
  largeUnit: { ...fonts.large, color: colors.coreDark },
  secondary: { flexDirection: 'row', gap: spacing.base, marginTop: spacing.base },
  divider: { height: 1, backgroundColor: colors.core300 },
  info: { ...fonts.tiny, color: colors.core800 },
});
