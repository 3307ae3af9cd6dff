import { ANDROID_PERMISSIONS, isIOS, NativePermissions } from '#native';

// iOS tells a paired band of calls by itself: there the application needs none of these.
const NEEDED = [
  ANDROID_PERMISSIONS.READ_CALL_LOG,
  ANDROID_PERMISSIONS.READ_CONTACTS,
  ANDROID_PERMISSIONS.READ_PHONE_STATE,
];

/** Asks the person nothing. */
export async function permissionsGrantedForPhoneCalls(): Promise<boolean> {
  if (isIOS()) return true;

  const checks = NEEDED.map((permission) => NativePermissions.check(permission));
  return (await Promise.all(checks)).every(Boolean);
}

/** Whether the person granted them all. */
export async function requestPermissionsForPhoneCalls(): Promise<boolean> {
  if (isIOS()) return true;

  const results = await NativePermissions.requestMultiple(NEEDED);
  return NEEDED.every((permission) => results[permission] === 'granted');
}
