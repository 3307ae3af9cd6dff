/*
 * Gathers what the detail page of one figure needs: the period's summary, the graph's description,
 * the large value with its spoken label, and the loading and error state. The summary is loaded
 * for the time window, the figure is read from it, and that single value feeds both the value
 * section and the base line.
 */
import { useMemo } from 'react';

import type { ActivityBiometricName, ActivitySummarySchema } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import type { BiometricDetailPageData, BiometricValueSectionProps } from '#biometrics/graphs';
import type { TimeWindow } from '#platform/relative-time';
import type { NumberLockupFormatProps } from '#ui/numbers';

import {
  getAggregationType,
  getAggregationTypeSuffix,
  getAggregationTypeSuffixAccessibilityLabel,
} from '../aggregation';
import { BIOMETRICS, createBiometricLockupAccessibilityLabel, readBiometric } from '../biometrics';
import { usePeriodSummary } from '../usePeriodSummary';
import { describeGraph } from './describeGraph';
import type { QuantityPoint, Summary } from './graphData';

function createActivitySummaryLockupProps(
  value: number | null,
  biometric: ActivityBiometricName,
): NumberLockupFormatProps {
  const lockup = BIOMETRICS[biometric].format(value);
  // Steps and calories show their name as the unit, in a single pair. Without a value the
  // formatter's own result stays untouched.
  if (value === null || (biometric !== 'steps' && biometric !== 'calories')) return lockup;

  const unit = activityLocalization.getString(`activity_metric_${biometric}_name`);
  return { ...lockup, valueUnitPairs: [{ ...lockup.valueUnitPairs[0], unit }] };
}

function createValueSection(
  value: number | null,
  biometric: ActivityBiometricName,
  granularity: ActivitySummarySchema['type'],
): BiometricValueSectionProps {
  const lockup = createActivitySummaryLockupProps(value, biometric);
  // Without a value there is nothing to call an average or a total, so the suffix is hidden
  // whatever the period.
  const aggregation = value === null ? 'Hidden' : getAggregationType(granularity, biometric);
  // The parts are joined with a space and then trimmed, so an empty suffix leaves no blank at the
  // end.
  const spoken = [
    createBiometricLockupAccessibilityLabel(value, biometric, lockup.valueUnitPairs[0]),
    getAggregationTypeSuffixAccessibilityLabel(aggregation, granularity),
  ];

  return {
    ...lockup,
    size: 'huge',
    aggregationType: getAggregationTypeSuffix(aggregation, granularity),
    valueSectionAccessibilityLabel: spoken.join(' ').trim(),
  };
}

export function useBiometricDetailsPageData(
  timeWindow: TimeWindow,
  biometric: ActivityBiometricName,
): BiometricDetailPageData<Summary, QuantityPoint> & { hasPastData: boolean } {
  const { summary, errorType, refresh } = usePeriodSummary(timeWindow);
  const { granularity } = timeWindow;
  // Stays null until a summary is there. The `??` below turns only a missing value into null, so a
  // real 0 is still shown as 0.
  const reading = summary && readBiometric(summary, biometric, timeWindow);
  const value = reading?.value ?? null;

  // The graph follows the window's granularity at once, while the value section uses the type of
  // the summary it describes. The two memos keep their results the same across renders until their
  // inputs change. Loading ends with a summary or an error, and past data is assumed until a
  // reading says that it is omitted.
  return {
    schema: summary,
    graphProps: useMemo(() => describeGraph(biometric, granularity), [biometric, granularity]),
    // Only the graph of a day's heart rate draws this line.
    baseLineValues: useMemo(() => [value], [value]),
    valueSection: summary && createValueSection(value, biometric, summary.type),
    isLoading: !summary && !errorType,
    hasPastData: !reading?.isOmitted,
    errorType,
    onRetry: () => void refresh(),
  };
}
