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

export const MetricStatistic = {
  Average: 'Average',
  Min: 'Min',
  Max: 'Max',
  Sum: 'Sum',
  Count: 'Count',
} as const;
export type MetricStatistic = MemberOf<typeof MetricStatistic>;

/** The domain that a program's metric leads to when it has no page of its own. */
export const NavigationDomain = {
  Body: 'Body',
  Voice: 'Voice',
  Sleep: 'Sleep',
  Activity: 'Activity',
} as const;
export type NavigationDomain = MemberOf<typeof NavigationDomain>;
