// Every start of the application loads this room. So it loads the rest of onboarding when needed.
export { navigateToOOBE, type OobeEntryMode } from './navigateToOOBE';
export {
  navigateToDeviceSelection,
  oobeNavigateResetAccessory,
  oobeResetAndDeregisterDevice,
  oobeResetDevice,
  reopenOnboarding,
} from './resets';
export { isOnboardingShown, keepOnboardingStack, navigateToOobeStart } from './startRoute';
