// Activity and sleep import this file at start, so nothing here may load a graph or a part of the
// kit.

// The latest figures of activity and sleep, and functions that follow their changes.
export {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull,
  type FeatureStatusValue,
} from './FeatureStatusValue';
export { BivoData, resetBivoData } from './hub/BivoData';
export type { BivoDataState, BivoSource } from './hub/BivoDataState';
export type { BivoPayload } from './hub/BivoPayloads';
/** @public Domains merge their figures into this type. */
export type { BivoPayloads } from './hub/BivoPayloads';
export { useActivityCurrentWeekPts, useActivityEarnedPts } from './points/sessionPoints';
export {
  getGoalFromPoints,
  getLastGoalFromPoints,
  WEEKLY_POINTS_GOALS,
} from './points/weeklyGoals';
export {
  dailySleepSummaryNubixTimeStringToLastModifiedTime,
  forgetDailySleepSummaryTimestamp,
  handleDailySleepSummaryTimestampChanges,
} from './sleep-events/lastModifiedDetection';
export {
  sleepEventsManager,
  type TodaySleepSummaryRefreshed,
} from './sleep-events/sleepEventsManager';

// Functions that keep a silo fresh.
export { createRelativeTimesToInvalidate } from './silos/createRelativeTimesToInvalidate';
export { dataSiloMetrics } from './silos/dataSiloMetrics';
export { ActivityDataSiloRefreshError, refreshWithTimeLimit } from './silos/refreshWithTimeLimit';
export { waitForNextSiloLoad, waitForSiloData } from './silos/waits';

// Functions for work that has to wait for a running sync.
export { isSyncRunning, timeForSync, untilSyncEnds } from './sync/untilSyncEnds';

// What the pages of activity and sleep have in common.
export type { PageState } from './pages/createBivoPageMetrics';
export { DebugStaticStateControl, useDebugState } from './pages/DebugStaticState';
export { resolvePageErrorType } from './pages/resolvePageErrorType';
export { useBivoPageMetrics } from './pages/useBivoPageMetrics';
export { useLandingTimeWindow, type InitialTimeWindow } from './pages/useLandingTimeWindow';
export { useMidnightRolloverLocalDateRefresh } from './pages/useMidnightRolloverLocalDateRefresh';
export {
  isSleepFirstInDomainHub,
  shouldUseHomeFeedDomainHubDomainPriorities,
} from './domainPriorities';
export { WorkflowInstanceManager } from './WorkflowInstanceManager';
