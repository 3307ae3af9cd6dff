import { Connectivity, isIOS } from '#native';
import { checkIfBluetoothIsEnabled, pairingPermissionCheck } from '#onboarding/pairing-help';

/** Without asking anybody. */
export const checkIfBluetoothPermissionProvided = async (): Promise<boolean> =>
  (!isIOS() || (await Connectivity.isBluetoothAuthorized())) && checkIfBluetoothIsEnabled();

/** On Android it asks the person for what is missing. iOS needs no location to find a device. */
export const checkIfLocationEnabledAndBluetoothPermissionsAllowed = async (): Promise<boolean> =>
  isIOS() || (await pairingPermissionCheck()).bluetoothPermissionsAllowed;
