import { ANDROID_PERMISSIONS, isAndroid, NativePermissions } from '#native';
import { describeError } from '#platform/utilities';

import { log } from '../../common/log';

const { CAMERA } = ANDROID_PERMISSIONS;

/** A question that fails counts as refused: the person gets to know where to allow the camera. */
async function answerOf(question: Promise<boolean>): Promise<boolean> {
  try {
    return await question;
  } catch (error) {
    log.error(`The phone doesn't tell whether the camera is allowed: ${describeError(error)}`);
    return false;
  }
}

/** Asks the person nothing. */
export const checkCameraPermission = (): Promise<boolean> =>
  answerOf(
    isAndroid()
      ? NativePermissions.check(CAMERA)
      : NativePermissions.hasPermission('camera').then((status) => status === 'authorized'),
  );

/** Asks the person, if the phone still does. */
export const requestCameraPermission = (): Promise<boolean> =>
  answerOf(
    isAndroid()
      ? NativePermissions.requestMultiple([CAMERA]).then((result) => result[CAMERA] === 'granted')
      : NativePermissions.promptForPermission('camera'),
  );
