// Loaded by `start/startPlan`: no text, picture or client of the plan's service belongs here.

export { dadeAnalyticsEventLoggerClient } from './analytics/dadeAnalyticsEventLoggerClient';
export { pfpAnalyticsEventLogger } from './analytics/pfpAnalyticsEventLogger';
export {
  daysBetweenDates,
  daysSinceDate,
  formatShortDate,
  formattedLocalTime,
  getCurrentLocalDateStr,
  getDayOfPlan,
  getRangeOfFirstWeekInPlan,
  getRangeOfNextWeek,
  getTZ,
  isDateInNextWeekOrEarlier,
  isDateInThePastOrToday,
  isDateToday,
  isFirstDateSameOrBeforeSecond,
  momentFromDate,
  momentFromDateTime,
  momentFromJSDate,
  momentNow,
  momentToLocalDate,
  shouldPrioritizeCheckInWorkout,
  timestampToLocalDate,
} from './dates';
export { deduplicateAsync } from './deduplicateAsync';
export { dispatchPFPAction } from './dispatchPFPAction';
export {
  clearStoredFgsOverrides,
  deleteStoredFgsOverride,
  getStoredFgsOverrides,
  setStoredFgsOverride,
} from './featureGateOverrides';
export { INTAKE_FLOW_STEPS, type IntakeFlowStep } from './IntakeFlowStep';
export { PFP_LOG_TAG, PfpLog } from './log';
export { fitRecMetrics, metricsRecordFailure, metricsRecordSuccess } from './metrics';
export {
  fgsClient,
  isCachedPfpVersionAtLeast,
  isCachedPfpVersionAtMost,
  isCachedPfpVersionBefore,
  isPfpEnabled,
  isPfpVersionAtLeast,
  isPfpVersionAtMost,
  isPfpVersionBefore,
  isTestingBuild,
  PFP_FEATURE,
} from './phases';
export { recordUnexpectedError } from './recordUnexpectedError';
export { StorageKey } from './StorageKey';
