import type { ActivityBiometricName } from '#activity/data';
import { activityLocalization } from '#activity/strings';

export type Granularity = 'D' | 'W' | 'M';
export type ActivityAggregationType = 'Total' | 'DayAverage' | 'WeekAverage' | 'Hidden';

const SUFFIXES = {
  Total: {
    shown: 'landing_aggregation_type_total',
    spoken: 'activity_aggregation_type_total_accessibility_label',
  },
  DayAverage: {
    shown: 'landing_aggregation_type_day_average',
    spoken: 'landing_aggregation_type_day_average_accessibility_label',
  },
  WeekAverage: {
    shown: 'landing_aggregation_type_week_average',
    spoken: 'landing_aggregation_type_week_average_accessibility_label',
  },
} as const;

const suffix =
  (form: 'shown' | 'spoken') => (type: ActivityAggregationType, granularity: Granularity) =>
    granularity === 'D' || type === 'Hidden'
      ? undefined
      : activityLocalization.getString(SUFFIXES[type][form]);

export const getAggregationTypeSuffix = suffix('shown');
export const getAggregationTypeSuffixAccessibilityLabel = suffix('spoken');

/**
 * How the service aggregates a figure: by the week if it earns points, and otherwise by the day.
 */
export function getAggregationType(
  granularity: Granularity,
  biometric: ActivityBiometricName,
): ActivityAggregationType {
  if (granularity === 'D') return 'Total';
  if (!COUNTED_BY_THE_WEEK.includes(biometric)) return 'DayAverage';
  return granularity === 'W' ? 'Total' : 'WeekAverage';
}

const COUNTED_BY_THE_WEEK: readonly ActivityBiometricName[] = [
  'intenseActivity',
  'mediumActivity',
  'lightActivity',
  'activityCompositeScore',
];
