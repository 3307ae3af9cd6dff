// This folder is loaded at every start, so it only loads the rest of onboarding when needed.
export { navigateToOOBE, type OobeEntryMode } from './navigateToOOBE';
export {
  navigateToDeviceSelection,
  oobeNavigateResetAccessory,
  oobeResetAndDeregisterDevice,
  oobeResetDevice,
  reopenOnboarding,
} from './resets';
export { isOnboardingShown, keepOnboardingStack, navigateToOobeStart } from './startRoute';
