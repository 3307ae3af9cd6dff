import type { MemberOf } from './MemberOf';

const UserExperimentResultsQueryType = {
  Aggregate: 'Aggregate',
  Session: 'Session',
  Relative: 'Relative',
  ActivitySessionSummary: 'ActivitySessionSummary',
  ActivitySummary: 'ActivitySummary',
} as const;
type UserExperimentResultsQueryType = MemberOf<typeof UserExperimentResultsQueryType>;

const UserExperimentMetricActivityClassificationType = {
  Idle: 'Idle',
  Walking: 'Walking',
  Running: 'Running',
  Bicycling: 'Bicycling',
  Driving: 'Driving',
  NoData: 'NoData',
} as const;
type UserExperimentMetricActivityClassificationType = MemberOf<
  typeof UserExperimentMetricActivityClassificationType
>;

const UserExperimentMetricActivityIntensityLevel = {
  None: 'None',
  Low: 'Low',
  Medium: 'Medium',
  High: 'High',
  Sleep: 'Sleep',
  NoData: 'NoData',
} as const;
type UserExperimentMetricActivityIntensityLevel = MemberOf<
  typeof UserExperimentMetricActivityIntensityLevel
>;

const UserExperimentMetricRelativePeriod = {
  Day: 'Day',
  Week: 'Week',
  Month: 'Month',
  Year: 'Year',
} as const;
type UserExperimentMetricRelativePeriod = MemberOf<typeof UserExperimentMetricRelativePeriod>;

const UserExperimentMetricSessionType = {
  Sleep: 'Sleep',
  Workout: 'Workout',
} as const;
type UserExperimentMetricSessionType = MemberOf<typeof UserExperimentMetricSessionType>;

const UserExperimentMetricSessionSubType = {
  PrimarySleep: 'PrimarySleep',
  Walking: 'Walking',
  Running: 'Running',
} as const;
type UserExperimentMetricSessionSubType = MemberOf<typeof UserExperimentMetricSessionSubType>;
