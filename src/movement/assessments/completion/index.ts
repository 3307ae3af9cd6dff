export {
  assessmentCallbackAfterDomainPage,
  assessmentCallbackAfterFeedCard,
  assessmentCallbackAfterWelcomePage,
} from './callbacks';
export {
  noteLateResult,
  pollForLatestAssessmentSession,
  syncDeviceAndRecordBattery,
  tellUnscored,
} from './completion';
export { LateResultError, UnscoredError } from './waitForResult';
export { useSessionResult, type SessionResult } from './useSessionResult';
