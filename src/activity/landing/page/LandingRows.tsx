import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ActivityBiometricName, ActivitySummarySchema } from '#activity/data';
import { INTENSITY_COLORS, SummaryIntensityGraph } from '#activity/graphs';
import { activityLocalization, type ActivityStringKey } from '#activity/strings';
import { navigate } from '#core/navigation';
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeBiometricList, type BiometricRow } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

import {
  getAggregationType,
  getAggregationTypeSuffix,
  getAggregationTypeSuffixAccessibilityLabel,
} from '../aggregation';
import { BIOMETRICS, createBiometricLockupAccessibilityLabel, readBiometric } from '../biometrics';

const { getString } = activityLocalization;

interface Period {
  summary: ActivitySummarySchema;
  timeWindow: TimeWindow;
}

type RowTitle = readonly [ActivityBiometricName, ActivityStringKey];

const INTENSITY: RowTitle[] = [
  ['intenseActivity', 'activity_intensity_level_High'],
  ['mediumActivity', 'activity_intensity_level_Medium'],
  ['lightActivity', 'activity_intensity_level_Low'],
  ['noActivity', 'activity_intensity_level_None'],
];
const MOVEMENT: RowTitle[] = [
  ['steps', 'landing_steps_metric'],
  ['calories', 'landing_calories_metric'],
];
const HEART_RATE: RowTitle[] = [
  ['restingHeartRate', 'landing_resting_heart_rate_metric'],
  ['maxHeartRate', 'landing_max_heart_rate_metric'],
];

function createBiometricListItemOrNull(
  [biometric, title]: RowTitle,
  { summary, timeWindow }: Period,
): BiometricRow | null {
  const { value, isOmitted } = readBiometric(summary, biometric, timeWindow);
  if (isOmitted) return null;

  const { key, level, format } = BIOMETRICS[biometric];
  const { valueUnitPairs, prefixUnit } = format(value);
  const aggregation = getAggregationType(summary.type, biometric);

  return {
    key: key ?? level,
    testID: key ?? level,
    markColor: level && INTENSITY_COLORS[level],
    title: getString(title),
    titleSuffix: getAggregationTypeSuffix(aggregation, summary.type),
    titleSuffixAccessibilityLabel: getAggregationTypeSuffixAccessibilityLabel(
      aggregation,
      summary.type,
    ),
    prefixUnit,
    biometricDataPairs: valueUnitPairs,
    biometricDataPairsAccessibilityLabel: createBiometricLockupAccessibilityLabel(
      value,
      biometric,
      valueUnitPairs[0],
    ),
    onPress: () =>
      navigate('ActivityBiometricDetailPage', {
        biometric,
        initialReferenceTime: timeWindow.middleTime.toJSDate().toISOString(),
        initialTimeGranularity: summary.type,
        timeZone: timeWindow.middleTime.zone.name,
      }),
  };
}

function Section(
  props: Period & { title: ActivityStringKey; rows: RowTitle[]; hasGraph?: boolean },
) {
  const rows = props.rows.flatMap((row) => createBiometricListItemOrNull(row, props) ?? []);
  if (rows.length === 0) return null;

  return (
    <RivuzeBiometricList
      testID={props.title}
      headerTitle={getString(props.title)}
      itemProps={rows}
      subHeaderContent={
        props.hasGraph && (
          <View style={styles.graph}>
            <SummaryIntensityGraph summary={props.summary} timeWindow={props.timeWindow} />
          </View>
        )
      }
    />
  );
}

/**
 * The rows of the figures. Those that the person can't have are left out, and so are titles of
 * empty sections.
 */
export const LandingRows = memo(function LandingRows(period: Period) {
  return (
    <>
      <Section {...period} title="landing_intensity_section_title" rows={INTENSITY} hasGraph />
      <Section {...period} title="landing_movement_section_title" rows={MOVEMENT} />
      <Section {...period} title="landing_heart_rate_section_title" rows={HEART_RATE} />
    </>
  );
});

const styles = StyleSheet.create({ graph: { paddingTop: rivuzeSpacing.base } });
