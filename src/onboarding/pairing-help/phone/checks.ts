import {
  Connectivity,
  findBluetoothPermissions,
  hasUserSkippedStoredAccessoryPairing,
  LEGACY_BLUETOOTH_PERMISSIONS as LOCATION_PERMISSIONS,
} from '#connectivity/accessory';
import { isIOS, Location, NativePermissions, type AndroidPermission } from '#native';

interface PairingPermissions {
  bluetoothPermissionsAllowed: boolean;
  bluetoothAccessAllowed: boolean;
}

export async function checkIfBluetoothIsEnabled(): Promise<boolean> {
  const isEnabled = await Connectivity.isBluetoothEnabled();
  const isLowEnergyEnabled = await Connectivity.isBluetoothAndLEEnabled();
  return isIOS() ? isLowEnergyEnabled : isEnabled;
}

export async function isLocationUsable(): Promise<boolean> {
  return (await Location.isLocationEnabled()) && Location.isLocationAuthorized();
}

/** Asks for all missing permissions at once. */
export async function requestAll(permissions: AndroidPermission[]): Promise<boolean> {
  const results = await NativePermissions.requestMultiple(permissions);
  return permissions.every((permission) => results[permission] === 'granted');
}

/** Checks the permissions. On Android it asks the person for missing ones. */
export async function pairingPermissionCheck(): Promise<PairingPermissions> {
  if (isIOS()) {
    const bluetoothAccessAllowed = await Connectivity.isBluetoothAuthorized();
    return { bluetoothPermissionsAllowed: true, bluetoothAccessAllowed };
  }

  const isLocationEnabled = await Location.isLocationEnabled();
  // The coarse location is requested too, as Android 12 may ignore a request for the fine one
  // alone.
  const areGranted = await requestAll([...findBluetoothPermissions(), ...LOCATION_PERMISSIONS]);
  return {
    bluetoothPermissionsAllowed: isLocationEnabled && areGranted,
    bluetoothAccessAllowed: true,
  };
}

export async function obtainPairingPermissions(): Promise<boolean> {
  const { bluetoothPermissionsAllowed, bluetoothAccessAllowed } = await pairingPermissionCheck();
  return bluetoothPermissionsAllowed && bluetoothAccessAllowed;
}

const wantsToPair = async () => !(await hasUserSkippedStoredAccessoryPairing());

export async function shouldShowEnableBluetoothPage(): Promise<boolean> {
  return !(await checkIfBluetoothIsEnabled()) && wantsToPair();
}

export async function shouldShowEnableLocationPage(): Promise<boolean> {
  return !isIOS() && !(await isLocationUsable()) && wantsToPair();
}

/**
 * Whether to show the page about permissions. It's only for people who have declined the phone's
 * own question.
 */
export async function shouldShowEnableBluetoothPermissionsPage(): Promise<boolean> {
  return (await wantsToPair()) && !(await obtainPairingPermissions());
}
