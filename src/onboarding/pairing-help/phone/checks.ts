import {
  BLUETOOTH_PERMISSIONS,
  Connectivity,
  hasUserSkippedStoredAccessoryPairing,
  LEGACY_BLUETOOTH_PERMISSIONS as LOCATION_PERMISSIONS,
} from '#connectivity/accessory';
import {
  getPlatformVersion,
  isIOS,
  Location,
  NativePermissions,
  type AndroidPermission,
} from '#native';

/** The API level that gave Bluetooth permissions of its own. */
const ANDROID_12 = 31;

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

/** Asks for those that are still open, all at once. */
export async function requestAll(permissions: AndroidPermission[]): Promise<boolean> {
  const results = await NativePermissions.requestMultiple(permissions);
  return permissions.every((permission) => results[permission] === 'granted');
}

/** On Android it asks the person for what is missing. */
export async function pairingPermissionCheck(): Promise<PairingPermissions> {
  if (isIOS()) {
    const bluetoothAccessAllowed = await Connectivity.isBluetoothAuthorized();
    return { bluetoothPermissionsAllowed: true, bluetoothAccessAllowed };
  }

  const isLocationEnabled = await Location.isLocationEnabled();
  // Android 12 may ignore a request for the fine location without the coarse one.
  const areGranted = await requestAll([
    ...(getPlatformVersion() >= ANDROID_12 ? BLUETOOTH_PERMISSIONS : []),
    ...LOCATION_PERMISSIONS,
  ]);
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

/** Only somebody who refuses the phone's own question gets the page. */
export async function shouldShowEnableBluetoothPermissionsPage(): Promise<boolean> {
  return (await wantsToPair()) && !(await obtainPairingPermissions());
}
