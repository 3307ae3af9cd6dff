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
  /**
   * The permission for saving photos up to Android 9. Later versions don't need it, and always
   * refuse it.
   */
  WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
} as const;

export type AndroidPermission = (typeof ANDROID_PERMISSIONS)[keyof typeof ANDROID_PERMISSIONS];

/**
 * The answer to a request for a permission. After "never_ask_again", it can only be granted in the
 * phone's settings.
 */
export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

export type IosPermission = 'camera' | 'camera_roll' | 'microphone' | 'calendar';

/**
 * The status of a permission. The system asks only once: after "denied", it can only be granted in
 * the phone's settings.
 */
export type IosPermissionStatus = 'authorized' | 'undetermined' | 'denied';

/** The first two functions are for Android's runtime permissions, and the others for iOS's. */
export interface PermissionsModule {
  check(permission: AndroidPermission): Promise<boolean>;
  /** Asks the person for permissions that aren't decided yet, and returns a result for each. */
  requestMultiple(
    permissions: AndroidPermission[],
  ): Promise<Partial<Record<AndroidPermission, PermissionResult>>>;

  hasPermission(name: IosPermission): Promise<IosPermissionStatus>;
  /** Asks the person if the permission isn't decided yet, and returns whether it's granted. */
  promptForPermission(name: IosPermission): Promise<boolean>;
}

export const NativePermissions = nativeModule<PermissionsModule>('Permissions');

/** Android's permission to read other applications' notifications, which media controls need. */
export interface NotificationAccessModule {
  isGranted(): Promise<boolean>;
  /** Opens a page of the phone's settings. Settles when it's open. */
  openSettings(): Promise<void>;
}

export const NotificationAccess = nativeModule<NotificationAccessModule>('NotificationAccess');
