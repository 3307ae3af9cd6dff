import type { MemberOf } from './MemberOf';

/** The metrics of a program's results. */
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

/**
 * The units of a program's metrics. They differ from the health data service's, which are written
 * with underscores.
 */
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

/** The domain that a program's metric leads to, if it has no page of its own. */
export const NavigationDomain = {
  Body: 'Body',
  Voice: 'Voice',
  Sleep: 'Sleep',
  Activity: 'Activity',
} as const;
export type NavigationDomain = MemberOf<typeof NavigationDomain>;

/** Metrics with a page: first those of activity, then those of sleep. */
export const MetricPage = {
  Steps: 'steps',
  Calories: 'calories',
  LightActivity: 'lightActivity',
  MediumActivity: 'mediumActivity',
  IntenseActivity: 'intenseActivity',
  NoActivity: 'noActivity',
  RestingHeartRate: 'restingHeartRate',
  MaxHeartRate: 'maxHeartRate',
  ActivityCompositeScore: 'activityCompositeScore',
  TimeAsleep: 'timeAsleep',
  TimeInBed: 'timeInBed',
  REM: 'REM',
  LightSleep: 'lightSleep',
  DeepSleep: 'deepSleep',
  TimeToSleep: 'timeToSleep',
  SleepEfficiency: 'sleepEfficiency',
  Awakenings: 'awakenings',
  TimeAwake: 'timeAwake',
  Score: 'score',
  SkinTemperature: 'skinTemperature',
} as const;
export type MetricPage = MemberOf<typeof MetricPage>;
