import { nativeModule } from '../nativeModule';

export const ANDROID_PERMISSIONS = {
  BLUETOOTH_SCAN: 'android.permission.BLUETOOTH_SCAN',
  BLUETOOTH_CONNECT: 'android.permission.BLUETOOTH_CONNECT',
  ACCESS_FINE_LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  ACCESS_COARSE_LOCATION: 'android.permission.ACCESS_COARSE_LOCATION',
  READ_CALL_LOG: 'android.permission.READ_CALL_LOG',
  READ_CONTACTS: 'android.permission.READ_CONTACTS',
  READ_PHONE_STATE: 'android.permission.READ_PHONE_STATE',
  CAMERA: 'android.permission.CAMERA',
  RECORD_AUDIO: 'android.permission.RECORD_AUDIO',
  READ_CALENDAR: 'android.permission.READ_CALENDAR',
  /** For saving photos up to Android 9. Later ones ask for nothing, and refuse this one. */
  WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
} as const;

export type AndroidPermission = (typeof ANDROID_PERMISSIONS)[keyof typeof ANDROID_PERMISSIONS];

/** After "never_ask_again" only the phone's settings can grant the permission. */
export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

export type IosPermission = 'camera' | 'camera_roll' | 'microphone' | 'calendar';

/** The system asks once: after "denied" only the phone's settings can grant the permission. */
export type IosPermissionStatus = 'authorized' | 'undetermined' | 'denied';

/** The first two are Android's runtime permissions, the others iOS's. */
export interface PermissionsModule {
  check(permission: AndroidPermission): Promise<boolean>;
  /** Asks the person for those that are still open, and settles with a result for each. */
  requestMultiple(
    permissions: AndroidPermission[],
  ): Promise<Partial<Record<AndroidPermission, PermissionResult>>>;

  hasPermission(name: IosPermission): Promise<IosPermissionStatus>;
  /** Asks the person if that is still open, and answers whether the permission is granted. */
  promptForPermission(name: IosPermission): Promise<boolean>;
}

export const NativePermissions = nativeModule<PermissionsModule>('Permissions');

/** Android's leave to read other applications' notifications, which media controls need. */
export interface NotificationAccessModule {
  isGranted(): Promise<boolean>;
  /** Settles once the page of the phone's settings is open. */
  openSettings(): Promise<void>;
}

export const NotificationAccess = nativeModule<NotificationAccessModule>('NotificationAccess');
