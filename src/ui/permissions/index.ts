// Sheets for permissions. A primer explains a permission before the phone asks for it, and an error
// sheet how to grant a refused one. The page controls `visible`, and hides a sheet in the callback
// that each of its actions calls first.

export { BluetoothPermissionDeniedBanner } from './bluetooth/BluetoothPermissionDeniedBanner';
export {
  BluetoothPermissionsErrorModal,
  BluetoothPermissionsPrimerModal,
} from './bluetooth/bluetoothModals';

export { permissionsGrantedForPhoneCalls } from './calls/phoneCallPermissions';
export { PhoneCallsErrorModal, PhoneCallsPrimerModal } from './calls/phoneCallsModals';

export { MediaControlsErrorModal, MediaControlsPrimerModal } from './media/mediaControlsModals';
export { permissionsGrantedForNotificationListener } from './media/permissionsGrantedForNotificationListener';
