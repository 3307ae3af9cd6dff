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

/** Android 10. An application may add to the photos there without asking, and later can't ask. */
const PHOTOS_ARE_FREE_SINCE = 29;

const needsNone = (name: IosPermission) =>
  isAndroid() && name === 'camera_roll' && getPlatformVersion() >= PHOTOS_ARE_FREE_SINCE;

/** Asks the person nothing. Android tells only who asks that it won't ask any more. */
export async function readPermission(name: IosPermission): Promise<PermissionResult> {
  if (needsNone(name)) return 'granted';
  if (isAndroid()) return (await NativePermissions.check(ON_ANDROID[name])) ? 'granted' : 'denied';

  const status = await NativePermissions.hasPermission(name);
  if (status === 'authorized') return 'granted';
  return status === 'denied' ? 'never_ask_again' : 'denied';
}

/** Asks the person, if the phone still does. */
export async function requestPermission(name: IosPermission): Promise<PermissionResult> {
  if (needsNone(name)) return 'granted';
  if (!isAndroid()) {
    return (await NativePermissions.promptForPermission(name)) ? 'granted' : 'never_ask_again';
  }
  const permission = ON_ANDROID[name];
  return (await NativePermissions.requestMultiple([permission]))[permission] ?? 'denied';
}

/** A request that fails counts as refused: the page has its answer, and offers the settings. */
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
