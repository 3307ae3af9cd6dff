import { Connectivity, isIOS } from '#native';
import { checkIfBluetoothIsEnabled, pairingPermissionCheck } from '#onboarding/pairing-help';

/** Whether Bluetooth may be used. The first time, iOS asks the person. */
export const checkIfBluetoothPermissionProvided = async (): Promise<boolean> =>
  (!isIOS() || (await Connectivity.isBluetoothAuthorized())) && checkIfBluetoothIsEnabled();

/**
 * Whether the phone can search. On Android, the person is asked for missing permissions. iOS needs
 * no location to find a device.
 */
export const checkIfLocationEnabledAndBluetoothPermissionsAllowed = async (): Promise<boolean> =>
  isIOS() || (await pairingPermissionCheck()).bluetoothPermissionsAllowed;
