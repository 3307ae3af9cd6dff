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

/** They add up over a period, so one that has only begun has 0 of them. */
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

/** The number in a biometric, an intensity's duration or its score. */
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

/** A past day or week, which no sync refreshes, is loaded once more when the page comes to it. */
export function shouldRefreshLandingPageData(period: RelativeTime): boolean {
  return ['D', 'W'].includes(period.granularity) && !relativeTimeContainsNow(period);
}
