// The nights' figures. Nothing here draws.

// Summaries by day, week and month.
export {
  invalidateSleepSummaryPresent,
  SleepSummaryDataSilo,
  sleepSummaries,
} from './sleepSummaries';
export { useSleepSummary } from './useSleepSummary';
export type {
  BiometricAmountContainer,
  SleepAmount,
  SleepArchitecture,
  SleepBiometric,
  SleepBiometricName,
  SleepBiometrics,
  SleepDataPoint,
  SleepDaySummaryData,
  SleepDaySummarySchema,
  SleepEditInfo,
  SleepEnvironmentalArchitecture,
  SleepGraphData,
  SleepGraphDataKey,
  SleepMonthSummaryData,
  SleepMonthSummarySchema,
  SleepSourceAttributes,
  SleepStage,
  SleepStageInterval,
  SleepSummarySchema,
  SleepWeekSummaryData,
  SleepWeekSummarySchema,
  TimeInterval,
} from './schema/SleepSummarySchema';
export { SCORE_THRESHOLDS, thresholdOf } from './schema/scoreThresholds';
export { AVAILABLE_NULL_BIOMETRIC_CONTAINER, EMPTY_SLEEP_GRAPH_DATA } from './schema/emptySummary';

// What the person may see.
export {
  shouldSurfaceEnvironmentData,
  useShouldSurfaceEnvironmentData,
} from './treatments/environmentData';
export { SleepFgsClient } from './treatments/SleepFgsClient';

// Overrides with which developers change what is shown.
export {
  useDebugEnvironmentOverrides,
  useDebugSleepScoreOverrides,
  useDebugSourceAttributesOverrides,
  type DebugEnvironmentOverrideState,
  type DebugSourceAttributesOverrideState,
} from './overrides/controls';
export {
  getDebugHomeFeedSleepPriorityState,
  useDebugHomeFeedSleepPriority,
} from './overrides/homeFeedPriority';
export { useSleepScoreFeature } from './overrides/useSleepScoreFeature';
