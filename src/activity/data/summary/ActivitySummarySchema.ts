import type { FeatureStatusValue } from '#biometrics/data';
import type { ScreenUnit } from '#biometrics/requests';

import type { ActivitySummaryWorkout } from '../sessions/ActivitySummaryWorkout';
import type { ActivitySummarySchemaWeekBiometricActivityScore } from './weeklyScore';

/** Intense, moderate, light and sedentary. */
export const ACTIVITY_INTENSITY_LEVELS = ['High', 'Medium', 'Low', 'None'] as const;
export type IntensityLevel = (typeof ACTIVITY_INTENSITY_LEVELS)[number];

/** What only a band can tell. */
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
  /** A whole number. Durations count milliseconds. */
  value: number;
}

export interface DayDuration extends Amount {
  /** Only the hours that have some. */
  hourlyBreakdown: { hour: number; value: number }[];
}

export interface SummaryDataPoint {
  /** A day's hours are those on the wall, though they are marked "Z". */
  timeString: string;
  /** The place among its month's weeks, or its day's hours. */
  sparseIndex?: number | undefined;
  value: number;
}

export interface DayOfWeekPoint {
  /** From 1 for Monday to 7. */
  dayOfWeek: number;
  value: number;
}

/** A slot that is shown though it may be empty. `extractBiometricValue` reads the number. */
export type QuantityFeature<Inner extends Amount = Amount> = FeatureStatusValue<{
  value: Inner | null;
}>;
export type PointsFeature = FeatureStatusValue<SummaryDataPoint[]>;

export interface ActivitySummarySchemaDay {
  type: 'D';
  biometrics: Record<ActivitySummaryBiometric, QuantityFeature>;
  /** By the hour. */
  graphDataPoints: Record<BandBiometric | IntensityLevel, PointsFeature>;
  maxDataPoints: Record<'MaxHeartRate' | 'RestingHeartRate', FeatureStatusValue<SummaryDataPoint>>;
  intensityDurations: Record<IntensityLevel, QuantityFeature<DayDuration>>;
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  /** Null while nobody can tell. */
  workouts: ActivitySummaryWorkout[] | null;
}

export interface ActivitySummarySchemaWeek {
  type: 'W';
  /** The points are the week's total, the others an average day's. */
  biometrics: Record<BandBiometric, QuantityFeature> & {
    ActivityScore: FeatureStatusValue<ActivitySummarySchemaWeekBiometricActivityScore>;
  };
  /** By the day. */
  graphDataPoints: Record<BandBiometric | IntensityLevel, PointsFeature>;
  /** Totals, but sedentary time is an average day's. */
  intensityDurations: Record<IntensityLevel, QuantityFeature>;
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  dailyIntensityScores: Record<IntensityLevel, FeatureStatusValue<DayOfWeekPoint[]>>;
  /** Null while nobody can tell. */
  workouts: ActivitySummaryWorkout[] | null;
}

export interface ActivitySummarySchemaMonth {
  type: 'M';
  /** The points are an average week's, the others an average day's. */
  biometrics: Record<ActivitySummaryBiometric, QuantityFeature>;
  /** Points and the three active levels by the week, the others by the day. */
  graphDataPoints: Record<ActivitySummaryBiometric | IntensityLevel, PointsFeature>;
  /** An average week's, but sedentary time is an average day's. */
  intensityDurations: Record<IntensityLevel, QuantityFeature>;
  /** Totals. */
  intensityScores: Record<IntensityLevel, QuantityFeature>;
  /** Null while nobody can tell. */
  workouts: ActivitySummaryWorkout[] | null;
}

export type ActivitySummarySchema =
  | ActivitySummarySchemaDay
  | ActivitySummarySchemaWeek
  | ActivitySummarySchemaMonth;

/** An entry of the silo. */
export type ActivitySummaryData =
  | { type: 'D'; data: ActivitySummarySchemaDay }
  | { type: 'W'; data: ActivitySummarySchemaWeek }
  | { type: 'M'; data: ActivitySummarySchemaMonth };

export function toActivitySummaryData(data: ActivitySummarySchema): ActivitySummaryData {
  if (data.type === 'D') return { type: 'D', data };
  return data.type === 'W' ? { type: 'W', data } : { type: 'M', data };
}
