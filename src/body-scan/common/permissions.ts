import {
  ANDROID_PERMISSIONS,
  getPlatformVersion,
  goToAppDetailsSettings,
  isAndroid,
  NativePermissions,
} from '#native';
import { createLogger, describeError } from '#platform/utilities';

export type VbcPermission = 'camera' | 'camera_roll';

const log = createLogger('VbcPermissions');

const ON_ANDROID = {
  camera: ANDROID_PERMISSIONS.CAMERA,
  camera_roll: ANDROID_PERMISSIONS.WRITE_EXTERNAL_STORAGE,
};

/** Android 10. An application may add to the photos there without asking, and later can't ask. */
const PHOTOS_ARE_FREE_SINCE = 29;

const needsNone = (name: VbcPermission) =>
  isAndroid() && name === 'camera_roll' && getPlatformVersion() >= PHOTOS_ARE_FREE_SINCE;

/** A question that fails counts as refused: the page has its answer, and offers the settings. */
async function isGranted(name: VbcPermission, question: () => Promise<boolean>): Promise<boolean> {
  try {
    return needsNone(name) || (await question());
  } catch (error) {
    log.error(`The phone didn't answer for "${name}": ${describeError(error)}`);
    return false;
  }
}

/** Asks the person nothing. */
export async function hasPermission(name: VbcPermission): Promise<'authorized' | 'denied'> {
  const isHeld = await isGranted(name, async () =>
    isAndroid()
      ? NativePermissions.check(ON_ANDROID[name])
      : (await NativePermissions.hasPermission(name)) === 'authorized',
  );
  return isHeld ? 'authorized' : 'denied';
}

/** Whether the permission is granted after the person was asked. */
export function promptForPermission(name: VbcPermission): Promise<boolean> {
  return isGranted(name, async () => {
    if (!isAndroid()) return NativePermissions.promptForPermission(name);
    const permission = ON_ANDROID[name];
    return (await NativePermissions.requestMultiple([permission]))[permission] === 'granted';
  });
}

/** Opens the application's page of the phone's settings, where a refusal is taken back. */
export async function goToSettingsPage(): Promise<void> {
  goToAppDetailsSettings();
}
