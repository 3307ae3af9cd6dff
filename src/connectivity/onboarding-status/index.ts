export {
  hasUserCompletedLastOobe,
  hasUserCompletedOobe,
  setHasUserCompletedLastOobe,
  setSkipOobeStatus,
  skipOobeStatus,
} from './onboardingStatus';
export { shouldNavigateToLoggedOutPage } from './shouldNavigateToLoggedOutPage';
