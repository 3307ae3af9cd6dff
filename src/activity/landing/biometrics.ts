// The nine figures that have a row and a page of their own.

import {
  extractQuantityValue,
  processValueForTimeWindow,
  type ActivityBiometricName,
  type ActivitySummaryBiometric,
  type ActivitySummarySchema,
  type IntensityLevel,
} from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { createDurationInHoursAndMinutesAccessibilityLabel } from '#biometrics/graphs';
import { RecordType } from '#platform/health-data';
import type { TimeWindow } from '#platform/relative-time';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsHeartRate,
  createNumberLockupFormatPropsScore,
  type NumberLockupFormatProps,
  type ValueUnitPair,
} from '#ui/numbers';
import { formatAccessible } from '#ui/strings';

type Biometric = {
  analyticsName: string;
  recordType: RecordType;
  format: (value: number | null) => NumberLockupFormatProps;
} & (
  | { key: ActivitySummaryBiometric; level?: undefined }
  | { level: IntensityLevel; key?: undefined }
);

const intensity = (level: IntensityLevel, analyticsName: string): Biometric => ({
  level,
  analyticsName,
  recordType: RecordType.ActivityIntensityDuration,
  format: createNumberLockupFormatPropsDurationHrMinOrMin,
});

export const BIOMETRICS: Record<ActivityBiometricName, Biometric> = {
  steps: {
    key: 'Steps',
    analyticsName: 'activity_detail_steps',
    recordType: RecordType.Steps,
    format: createNumberLockupFormatPropsCount,
  },
  calories: {
    key: 'Calories',
    analyticsName: 'activity_detail_calories',
    recordType: RecordType.Calories,
    format: createNumberLockupFormatPropsCount,
  },
  lightActivity: intensity('Low', 'activity_detail_light'),
  mediumActivity: intensity('Medium', 'activity_detail_medium'),
  intenseActivity: intensity('High', 'activity_detail_intense'),
  noActivity: intensity('None', 'activity_detail_no'),
  restingHeartRate: {
    key: 'RestingHeartRate',
    analyticsName: 'activity_detail_rhr',
    recordType: RecordType.RestingHeartRate,
    format: createNumberLockupFormatPropsHeartRate,
  },
  maxHeartRate: {
    key: 'MaxHeartRate',
    analyticsName: 'activity_detail_mhr',
    recordType: RecordType.MaxHeartRate,
    format: createNumberLockupFormatPropsHeartRate,
  },
  activityCompositeScore: {
    key: 'ActivityScore',
    analyticsName: 'activity_detail_score',
    recordType: RecordType.ActivityCompositeScore,
    format: createNumberLockupFormatPropsScore,
  },
};

export function isBiometricName(name: unknown): name is ActivityBiometricName {
  return typeof name === 'string' && Object.hasOwn(BIOMETRICS, name);
}

/** Reads a figure. `isOmitted` means that the person can't have it. */
export function readBiometric(
  summary: ActivitySummarySchema,
  name: ActivityBiometricName,
  timeWindow: TimeWindow,
): { value: number | null; isOmitted: boolean } {
  const biometric = BIOMETRICS[name];
  const feature = biometric.level
    ? summary.intensityDurations[biometric.level]
    : summary.biometrics[biometric.key];

  return {
    value: processValueForTimeWindow(
      extractQuantityValue(feature),
      biometric.recordType,
      timeWindow,
    ),
    isOmitted: feature.featureStatus === 'Omit',
  };
}

export function createBiometricLockupAccessibilityLabel(
  value: number | null,
  name: ActivityBiometricName,
  pair: ValueUnitPair,
): string {
  if (!BIOMETRICS[name].level) return `${formatAccessible(pair.value)} ${pair.unit ?? ''}`;
  return value === null
    ? activityLocalization.getString('rivuze_null_data_value_accessibility_label')
    : createDurationInHoursAndMinutesAccessibilityLabel(value);
}
