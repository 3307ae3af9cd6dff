// The start loads this room: no text, picture or client belongs here.

export { dadeAnalyticsEventLoggerClient } from './analytics/dadeAnalyticsEventLoggerClient';
export { pfpAnalyticsEventLogger } from './analytics/pfpAnalyticsEventLogger';
export { deduplicateAsync } from './deduplicateAsync';
export {
  clearStoredFgsOverrides,
  deleteStoredFgsOverride,
  getStoredFgsOverrides,
  setStoredFgsOverride,
} from './featureGateOverrides';
export { PFP_LOG_TAG, PfpLog } from './log';
export {
  createPlanMetrics,
  fitRecMetrics,
  metricsRecordFailure,
  metricsRecordSuccess,
} from './metrics';
export { recordUnexpectedError } from './recordUnexpectedError';
export { StorageKey } from './StorageKey';
