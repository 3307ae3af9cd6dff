export {
  assessmentCallbackAfterDomainPage,
  assessmentCallbackAfterFeedCard,
  assessmentCallbackAfterWelcomePage,
} from './callbacks';
export { pollForLatestAssessmentSession, syncDeviceAndRecordBattery } from './completion';
export { useSessionResult, type SessionResult } from './useSessionResult';
