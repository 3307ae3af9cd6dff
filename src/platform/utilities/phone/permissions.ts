import {
  ANDROID_PERMISSIONS,
  getPlatformVersion,
  isAndroid,
  NativePermissions,
  type IosPermission,
  type PermissionResult,
} from '#native';

import { describeError } from '../errors/describeError';
import { Log } from './Log';

const ON_ANDROID = {
  camera: ANDROID_PERMISSIONS.CAMERA,
  camera_roll: ANDROID_PERMISSIONS.WRITE_EXTERNAL_STORAGE,
  microphone: ANDROID_PERMISSIONS.RECORD_AUDIO,
  calendar: ANDROID_PERMISSIONS.READ_CALENDAR,
};

/**
 * The API level of Android 10. From there on, an application may add to the photos without asking,
 * and later can't even ask.
 */
const PHOTOS_ARE_FREE_SINCE = 29;

const needsNone = (name: IosPermission) =>
  isAndroid() && name === 'camera_roll' && getPlatformVersion() >= PHOTOS_ARE_FREE_SINCE;

/**
 * Reads a permission without asking the person. Android only reports a permanent refusal after a
 * request.
 */
export async function readPermission(name: IosPermission): Promise<PermissionResult> {
  if (needsNone(name)) return 'granted';
  if (isAndroid()) return (await NativePermissions.check(ON_ANDROID[name])) ? 'granted' : 'denied';

  const status = await NativePermissions.hasPermission(name);
  if (status === 'authorized') return 'granted';
  return status === 'denied' ? 'never_ask_again' : 'denied';
}

/** Asks the person for a permission, if that is still possible. */
export async function requestPermission(name: IosPermission): Promise<PermissionResult> {
  if (needsNone(name)) return 'granted';
  if (!isAndroid()) {
    return (await NativePermissions.promptForPermission(name)) ? 'granted' : 'never_ask_again';
  }
  const permission = ON_ANDROID[name];
  return (await NativePermissions.requestMultiple([permission]))[permission] ?? 'denied';
}

/**
 * Whether a request was granted. If it fails, it counts as refused, and the page offers the phone's
 * settings.
 */
export async function isGrantedBy(
  request: () => Promise<PermissionResult | boolean>,
  tag: string,
): Promise<boolean> {
  try {
    const answer = await request();
    return answer === true || answer === 'granted';
  } catch (error) {
    Log.error(tag, `Failed to request permissions: ${describeError(error)}`);
    return false;
  }
}
