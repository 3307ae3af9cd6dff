import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { RecordType } from '#platform/health-data';
import {
  relativeTimeContainsNow,
  timeWindowContainsNow,
  type RelativeTime,
  type TimeWindow,
} from '#platform/relative-time';

import { floorRoundedNegativeAndPostiveValues } from '../features';
import type {
  ActivitySummaryBiometric,
  ActivitySummarySchema,
  QuantityFeature,
} from '../summary/ActivitySummarySchema';

type Summary = ActivitySummarySchema | null | undefined;

/** Figures that add up over a period. If it has just begun, they are 0 rather than missing. */
const COUNTED_FROM_ZERO: readonly RecordType[] = [
  RecordType.Steps,
  RecordType.Calories,
  RecordType.ActivityIntensityDuration,
  RecordType.ActivityCompositeScore,
];

export function processValueForTimeWindow(
  value: number | null | undefined,
  recordType: RecordType,
  timeWindow: TimeWindow,
): number | null {
  if (typeof value === 'number') return floorRoundedNegativeAndPostiveValues(value);
  return COUNTED_FROM_ZERO.includes(recordType) && timeWindowContainsNow(timeWindow) ? 0 : null;
}

/** The number in a figure, or in an intensity's duration or score. */
export function extractQuantityValue(feature: QuantityFeature | null | undefined): number | null {
  return interimExtractFeatureAttributeValueOrNull(feature)?.value?.value ?? null;
}

function extractAvailableBiometricFeatureOrNull(
  summary: Summary,
  key: ActivitySummaryBiometric,
): QuantityFeature | null {
  const feature = summary?.biometrics[key];
  return feature?.featureStatus === 'Available' ? feature : null;
}

export function extractBiometricValue(summary: Summary, key: ActivitySummaryBiometric) {
  return extractQuantityValue(extractAvailableBiometricFeatureOrNull(summary, key));
}

export function shouldHideBiometric(summary: Summary, key: ActivitySummaryBiometric): boolean {
  return summary?.biometrics[key].featureStatus === 'Omit';
}

/**
 * Whether to reload a period when the page opens it. Past days and weeks aren't refreshed by a
 * sync.
 */
export function shouldRefreshLandingPageData(period: RelativeTime): boolean {
  return ['D', 'W'].includes(period.granularity) && !relativeTimeContainsNow(period);
}
