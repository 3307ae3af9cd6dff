export {
  hasUserCompletedLastOobe,
  hasUserCompletedOobe,
  setHasUserCompletedLastOobe,
  setSkipOobeStatus,
  skipOobeStatus,
  type SkipOobeStatus,
} from './onboardingStatus';
export { shouldNavigateToLoggedOutPage } from './shouldNavigateToLoggedOutPage';
