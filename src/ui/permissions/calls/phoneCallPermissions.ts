import { ANDROID_PERMISSIONS, isIOS, NativePermissions } from '#native';

// The permissions for calls. iOS needs none, because it tells a paired band of calls by itself.
const NEEDED = [
  ANDROID_PERMISSIONS.READ_CALL_LOG,
  ANDROID_PERMISSIONS.READ_CONTACTS,
  ANDROID_PERMISSIONS.READ_PHONE_STATE,
];

/** Whether all permissions are granted, without asking the person. */
export async function permissionsGrantedForPhoneCalls(): Promise<boolean> {
  if (isIOS()) return true;

  const checks = NEEDED.map((permission) => NativePermissions.check(permission));
  return (await Promise.all(checks)).every(Boolean);
}

/** Asks for all permissions, and answers whether they were granted. */
export async function requestPermissionsForPhoneCalls(): Promise<boolean> {
  if (isIOS()) return true;

  const results = await NativePermissions.requestMultiple(NEEDED);
  return NEEDED.every((permission) => results[permission] === 'granted');
}
