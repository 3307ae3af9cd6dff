import type { MemberOf } from './MemberOf';

/** What a program's results measure. */
export const UserExperimentMetric = {
  NotApplicable: 'NotApplicable',
  ActivitySessionDuration: 'ActivitySessionDuration',
  SleepOnsetLatency: 'SleepOnsetLatency',
  SleepDuration: 'SleepDuration',
  DeepSleepDuration: 'DeepSleepDuration',
  LightSleepDuration: 'LightSleepDuration',
  REMSleepDuration: 'REMSleepDuration',
  WakeAfterSleepOnsetDuration: 'WakeAfterSleepOnsetDuration',
  SleepAwakenings: 'SleepAwakenings',
  ActivityCompositeScore: 'ActivityCompositeScore',
  Steps: 'Steps',
  ActivityIntensityDuration: 'ActivityIntensityDuration',
  SleepScore: 'SleepScore',
  SleepEfficiency: 'SleepEfficiency',
  Calories: 'Calories',
  HeartRate: 'HeartRate',
  RestingHeartRate: 'RestingHeartRate',
  BedTime: 'BedTime',
  GetUpTime: 'GetUpTime',
  DaysAdhered: 'DaysAdhered',
  SedentarySummary: 'SedentarySummary',
  IntenseSummary: 'IntenseSummary',
  ModerateSummary: 'ModerateSummary',
  LightSummary: 'LightSummary',
} as const;
export type UserExperimentMetric = MemberOf<typeof UserExperimentMetric>;

/** Not the health data service's units: those are written with underscores. */
export const UserExperimentMetricUnit = {
  NotApplicable: 'NotApplicable',
  Percentage: 'Percentage',
  MassKilograms: 'MassKilograms',
  MassGrams: 'MassGrams',
  DistanceMeters: 'DistanceMeters',
  BeatsPerMinute: 'BeatsPerMinute',
  DurationMilliseconds: 'DurationMilliseconds',
  Count: 'Count',
  EnergyKiloCalorie: 'EnergyKiloCalorie',
  MeterSecond: 'MeterSecond',
  MinuteKilometer: 'MinuteKilometer',
  CountsMinute: 'CountsMinute',
  MinuteOfDay: 'MinuteOfDay',
  MinuteTime: 'MinuteTime',
  Unknown: 'Unknown',
} as const;
export type UserExperimentMetricUnit = MemberOf<typeof UserExperimentMetricUnit>;

export const MetricStatistic = {
  Average: 'Average',
  Min: 'Min',
  Max: 'Max',
  Sum: 'Sum',
  Count: 'Count',
} as const;
export type MetricStatistic = MemberOf<typeof MetricStatistic>;
