import type { MemberOf } from './MemberOf';

export const UserExperimentResultsQueryType = {
  Aggregate: 'Aggregate',
  Session: 'Session',
  Relative: 'Relative',
  ActivitySessionSummary: 'ActivitySessionSummary',
  ActivitySummary: 'ActivitySummary',
} as const;
export type UserExperimentResultsQueryType = MemberOf<typeof UserExperimentResultsQueryType>;

export const UserExperimentMetricActivityClassificationType = {
  Idle: 'Idle',
  Walking: 'Walking',
  Running: 'Running',
  Bicycling: 'Bicycling',
  Driving: 'Driving',
  NoData: 'NoData',
} as const;
export type UserExperimentMetricActivityClassificationType = MemberOf<
  typeof UserExperimentMetricActivityClassificationType
>;

export const UserExperimentMetricActivityIntensityLevel = {
  None: 'None',
  Low: 'Low',
  Medium: 'Medium',
  High: 'High',
  Sleep: 'Sleep',
  NoData: 'NoData',
} as const;
export type UserExperimentMetricActivityIntensityLevel = MemberOf<
  typeof UserExperimentMetricActivityIntensityLevel
>;

export const UserExperimentMetricRelativePeriod = {
  Day: 'Day',
  Week: 'Week',
  Month: 'Month',
  Year: 'Year',
} as const;
export type UserExperimentMetricRelativePeriod = MemberOf<
  typeof UserExperimentMetricRelativePeriod
>;

export const UserExperimentMetricSessionType = {
  Sleep: 'Sleep',
  Workout: 'Workout',
} as const;
export type UserExperimentMetricSessionType = MemberOf<typeof UserExperimentMetricSessionType>;

export const UserExperimentMetricSessionSubType = {
  PrimarySleep: 'PrimarySleep',
  Walking: 'Walking',
  Running: 'Running',
} as const;
export type UserExperimentMetricSessionSubType = MemberOf<
  typeof UserExperimentMetricSessionSubType
>;
