import type { FeatureStatusValue } from '#biometrics/data';
import type { ScreenUnit } from '#biometrics/requests';

import type { ActivitySummaryWorkout } from '../sessions/ActivitySummaryWorkout';
import type { ActivitySummarySchemaWeekBiometricActivityScore } from './weeklyScore';

/** The levels intense, moderate, light and sedentary. */
export const ACTIVITY_INTENSITY_LEVELS = ['High', 'Medium', 'Low', 'None'] as const;
export type IntensityLevel = (typeof ACTIVITY_INTENSITY_LEVELS)[number];

/** Figures that only a band can measure. */
export type BandBiometric = 'Steps' | 'MaxHeartRate' | 'RestingHeartRate' | 'Calories';
export type ActivitySummaryBiometric = 'ActivityScore' | BandBiometric;

/** A figure as the detail page and the spoken labels name it. */
export type ActivityBiometricName =
  | 'steps'
  | 'calories'
  | 'lightActivity'
  | 'mediumActivity'
  | 'intenseActivity'
  | 'noActivity'
  | 'restingHeartRate'
  | 'maxHeartRate'
  | 'activityCompositeScore';

export interface Amount {
  unit: ScreenUnit | null;
  /** The amount as a whole number. Durations are in milliseconds. */
  value: number;
}

export interface DayDuration extends Amount {
  /** The hours that have an amount. */
  hourlyBreakdown: { hour: number; value: number }[];
}

export interface SummaryDataPoint {
  /** The point's time. Within a day it's local time, though it's marked "Z". */
  timeString: string;
  /** The point's place among the month's weeks or the day's hours. */
  sparseIndex?: number | undefined;
  value: number;
}

export interface DayOfWeekPoint {
  /** The weekday, from 1 for Monday to 7. */
  dayOfWeek: number;
  value: number;
}

/**
 * A figure that has a place on the screen even if it's empty. `extractBiometricValue` reads the
 * number.
 */
export type QuantityFeature<Inner extends Amount = Amount> = FeatureStatusValue<{
  value: Inner | null;
}>;
export type PointsFeature = FeatureStatusValue<SummaryDataPoint[]>;

export interface ActivitySummarySchemaDay {
  type: 'D';
  biometrics: Record<ActivitySummaryBiometric, QuantityFeature>;
  /** Points for each hour. */
  graphDataPoints: Record<BandBiometric | IntensityLevel, PointsFeature>;
  maxDataPoints: Record<'MaxHeartRate' | 'RestingHeartRate', FeatureStatusValue<SummaryDataPoint>>;
  intensityDurations: Record<IntensityLevel, QuantityFeature<DayDuration>>;
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  /** The period's workouts. Null while they aren't known. */
  workouts: ActivitySummaryWorkout[] | null;
}

export interface ActivitySummarySchemaWeek {
  type: 'W';
  /** The week's figures. The activity points are a total, and the others an average day's. */
  biometrics: Record<BandBiometric, QuantityFeature> & {
    ActivityScore: FeatureStatusValue<ActivitySummarySchemaWeekBiometricActivityScore>;
  };
  /** Points for each day. */
  graphDataPoints: Record<BandBiometric | IntensityLevel, PointsFeature>;
  /** Totals of the week, except sedentary time, which is an average day's. */
  intensityDurations: Record<IntensityLevel, QuantityFeature>;
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  dailyIntensityScores: Record<IntensityLevel, FeatureStatusValue<DayOfWeekPoint[]>>;
  /** The week's workouts. Null while they aren't known. */
  workouts: ActivitySummaryWorkout[] | null;
}

export interface ActivitySummarySchemaMonth {
  type: 'M';
  /**
   * The month's figures. The activity points are an average week's, and the others an average
   * day's.
   */
  biometrics: Record<ActivitySummaryBiometric, QuantityFeature>;
  /**
   * Points for each week for the activity points and the three active levels, and for each day for
   * the others.
   */
  graphDataPoints: Record<ActivitySummaryBiometric | IntensityLevel, PointsFeature>;
  /** The times of an average week, except sedentary time, which is an average day's. */
  intensityDurations: Record<IntensityLevel, QuantityFeature>;
  /** Totals of the month. */
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  /** The period's workouts. Null while they aren't known. */
  workouts: ActivitySummaryWorkout[] | null;
}

export type ActivitySummarySchema =
  | ActivitySummarySchemaDay
  | ActivitySummarySchemaWeek
  | ActivitySummarySchemaMonth;

/** An entry of the summaries' silo. */
export type ActivitySummaryData =
  | { type: 'D'; data: ActivitySummarySchemaDay }
  | { type: 'W'; data: ActivitySummarySchemaWeek }
  | { type: 'M'; data: ActivitySummarySchemaMonth };

export function toActivitySummaryData(data: ActivitySummarySchema): ActivitySummaryData {
  if (data.type === 'D') return { type: 'D', data };
  return data.type === 'W' ? { type: 'W', data } : { type: 'M', data };
}
