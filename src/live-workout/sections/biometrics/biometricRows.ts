import {
  available,
  convertMetersToMiles,
  convertMeterSecondToMileHour,
  convertMinuteKilometerToMillisecondMile,
  type ActivityWorkoutSession,
} from '#activity/data';
import {
  interimExtractFeatureAttributeValueOrNull as valueOf,
  type FeatureStatusValue,
} from '#biometrics/data';
import { liveWorkoutLocalization, type LiveWorkoutStringKey } from '#live-workout/strings';
import { filterMap } from '#platform/utilities';
import type { BiometricRow } from '#ui/lists';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDistance,
  createNumberLockupFormatPropsDurationHrMinSecOrHMS,
  createNumberLockupFormatPropsHeartRate,
  createNumberLockupFormatPropsPace,
  createNumberLockupFormatPropsSpeed,
  type NumberLockupFormatProps,
} from '#ui/numbers';

const { getString } = liveWorkoutLocalization;

interface Look {
  title: LiveWorkoutStringKey;
  format: (value: number | null) => NumberLockupFormatProps;
  isAverage?: boolean;
}

const duration = (title: Look['title']): Look => ({
  title,
  format: createNumberLockupFormatPropsDurationHrMinSecOrHMS,
});

const LOOKS = {
  durationMilliseconds: duration('activity_details_total_duration'),
  totalDuration: duration('activity_details_total_duration'),
  activeTime: duration('activity_details_active_time'),
  intenseActivityDuration: duration('activity_details_intense_activity'),
  moderateActivityDuration: duration('activity_details_moderate_activity'),
  lightActivityDuration: duration('activity_details_light_activity'),
  steps: { title: 'activity_details_steps', format: createNumberLockupFormatPropsCount },
  calories: { title: 'activity_details_calories', format: createNumberLockupFormatPropsCount },
  distance: {
    title: 'activity_details_distance',
    format: (meters) =>
      createNumberLockupFormatPropsDistance(convertMetersToMiles(meters), 'imperial'),
  },
  pace: {
    title: 'activity_details_pace',
    isAverage: true,
    format: (pace) =>
      createNumberLockupFormatPropsPace(convertMinuteKilometerToMillisecondMile(pace), 'imperial'),
  },
  speed: {
    title: 'activity_details_speed',
    isAverage: true,
    format: (speed) =>
      createNumberLockupFormatPropsSpeed(convertMeterSecondToMileHour(speed), 'imperial'),
  },
  maxHeartRate: {
    title: 'activity_details_max_heart_rate',
    format: createNumberLockupFormatPropsHeartRate,
  },
  averageHeartRate: {
    title: 'activity_details_average_heart_rate',
    isAverage: true,
    format: createNumberLockupFormatPropsHeartRate,
  },
} satisfies Record<string, Look>;

type Biometric = keyof typeof LOOKS;

const INTENSITIES = [
  'intenseActivityDuration',
  'moderateActivityDuration',
  'lightActivityDuration',
] as const;
const PARTS_OF_TIME: readonly Biometric[] = ['activeTime', ...INTENSITIES];

function createRow(key: Biometric, value: number | null): BiometricRow {
  const { title, format, isAverage }: Look = LOOKS[key];
  const { valueUnitPairs, prefixUnit } = format(value);
  return {
    key,
    title: getString(title),
    ...(isAverage && {
      titleSuffix: getString('activity_details_title_suffix_average'),
      titleSuffixAccessibilityLabel: getString(
        'activity_details_title_suffix_average_accessibility_label',
      ),
    }),
    biometricDataPairs: valueUnitPairs,
    prefixUnit,
  };
}

/** The rows of the three groups. An empty group isn't shown. */
export function createBiometricRows(session: ActivityWorkoutSession) {
  const features: Record<Biometric, FeatureStatusValue<number>> = {
    ...session,
    durationMilliseconds: available(session.durationMilliseconds),
  };
  const has = (key: Biometric) => valueOf(features[key]) !== null;
  // If a part of the time was measured, missing parts were zero.
  const noTime = PARTS_OF_TIME.some(has) ? 0 : null;

  const rowsOf = (keys: readonly Biometric[]) =>
    filterMap(keys, (key) => {
      const feature = features[key];
      if (feature.featureStatus === 'Omit') return null;
      if (feature.featureStatus === 'Unavailable') return createRow(key, null);
      return createRow(key, feature.value ?? (PARTS_OF_TIME.includes(key) ? noTime : null));
    });

  return {
    time: rowsOf([
      has('totalDuration') ? 'totalDuration' : 'durationMilliseconds',
      ...(has('activeTime') && session.activityPause?.length ? (['activeTime'] as const) : []),
      ...INTENSITIES,
    ]),
    movement: rowsOf([
      'steps',
      'calories',
      ...(session.hasDistanceBiometrics
        ? (['distance', 'pace', 'speed'] as const).filter(has)
        : []),
    ]),
    heartRate: rowsOf(['maxHeartRate', 'averageHeartRate']),
  };
}
