export type { PairingStepData, PairingStepProps } from './PairingStepProps';

// What pairing needs from the phone.
export {
  checkIfBluetoothIsEnabled,
  isLocationUsable,
  pairingPermissionCheck,
  shouldShowEnableBluetoothPage,
  shouldShowEnableBluetoothPermissionsPage,
  shouldShowEnableLocationPage,
} from './phone/checks';
export { EnableBluetoothPage } from './phone/EnableBluetoothPage';
export { EnableBluetoothPermissionsView } from './phone/EnableBluetoothPermissionsView';
export { EnableLocationView } from './phone/EnableLocationView';
export { RequirementPage } from './phone/RequirementPage';

export { PairingTutorialPage } from './tutorial/PairingTutorialPage';
export { shouldShowPairingTutorialPage } from './tutorial/tutorialFlag';

// The views of the pairing page.
export { PairingPageChoiceView } from './views/PairingPageChoiceView';
export { PairingPageConfirmationView } from './views/PairingPageConfirmationView';
export { PairingPageTroubleView } from './views/PairingPageTroubleView';
export type { PairingConnectStatus, PairingFailure } from './views/pairingTexts';
export {
  PairingPageConnectionInProgressView,
  PairingPageDefaultView,
  PairingPageSuccessView,
} from './views/progressViews';
export { PairingCannotFindRosselBottomSheet, PairingHelpBottomSheet } from './views/sheets';
export { PairingHelpWizard } from './wizard/PairingHelpWizard';
