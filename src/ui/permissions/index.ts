// A primer tells why before the phone asks; an error sheet, how to grant what was refused. The page
// owns `visible`, and hides a sheet in the callback that each of its actions calls first.

export { BluetoothPermissionDeniedBanner } from './bluetooth/BluetoothPermissionDeniedBanner';
export {
  BluetoothPermissionsErrorModal,
  BluetoothPermissionsPrimerModal,
} from './bluetooth/bluetoothModals';

export { permissionsGrantedForPhoneCalls } from './calls/phoneCallPermissions';
export { PhoneCallsErrorModal, PhoneCallsPrimerModal } from './calls/phoneCallsModals';

export { MediaControlsErrorModal, MediaControlsPrimerModal } from './media/mediaControlsModals';
export { permissionsGrantedForNotificationListener } from './media/permissionsGrantedForNotificationListener';
