import {
  ANDROID_PERMISSIONS,
  Connectivity,
  getPlatformVersion,
  isIOS,
  NativePermissions,
  type AndroidPermission,
} from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

/** From this API level on, Android asks the person whether the application may use Bluetooth. */
const ASKS_SINCE = 31;

const BLUETOOTH_PERMISSIONS: AndroidPermission[] = [
  ANDROID_PERMISSIONS.BLUETOOTH_SCAN,
  ANDROID_PERMISSIONS.BLUETOOTH_CONNECT,
];

/** Android also needs these for a search. A band that it knows connects without them. */
export const LEGACY_BLUETOOTH_PERMISSIONS: AndroidPermission[] = [
  ANDROID_PERMISSIONS.ACCESS_FINE_LOCATION,
  ANDROID_PERMISSIONS.ACCESS_COARSE_LOCATION,
];

const { decorateAsync } = createMetrics({
  serviceName: 'BluetoothPermissions',
  pivots: ['OrvelDeviceType'],
  metrics: {
    permissionsGrantedForBluetooth: DECORATED_METRICS,
    requestBluetoothPermissions: DECORATED_METRICS,
  },
});

/** The permissions that this Android phone needs for Bluetooth itself. */
export const findBluetoothPermissions = (): AndroidPermission[] =>
  getPlatformVersion() >= ASKS_SINCE ? BLUETOOTH_PERMISSIONS : [];

export const permissionsGrantedForBluetooth = decorateAsync('permissionsGrantedForBluetooth')(
  async (): Promise<boolean> => {
    if (isIOS()) return Connectivity.isBluetoothAuthorized();

    const checks = findBluetoothPermissions().map((permission) =>
      NativePermissions.check(permission),
    );
    return (await Promise.all(checks)).every(Boolean);
  },
);

/**
 * Asks for Bluetooth's permissions, and says whether all were granted. iOS asks by itself when
 * Bluetooth is first used.
 */
export const requestBluetoothPermissions = decorateAsync('requestBluetoothPermissions')(
  async (): Promise<boolean> => {
    if (isIOS()) return true;

    const needed = findBluetoothPermissions();
    const results = await NativePermissions.requestMultiple(needed);
    return needed.every((permission) => results[permission] === 'granted');
  },
);
