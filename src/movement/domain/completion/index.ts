export {
  assessmentCallbackAfterDomainPage,
  assessmentCallbackAfterFeedCard,
  assessmentCallbackAfterWelcomePage,
} from './callbacks';
export { pollForLatestAssessmentSession, syncDeviceAndRecordBattery } from './completion';
export { ResultTimeoutError } from './waitForResult';
export { useSessionResult, type SessionResult } from './useSessionResult';
