import { isGrantedBy, readPermission, requestPermission } from '#platform/utilities';

import { BRASK_LOG_TAG } from '../../base/log';

/** Whether the camera is allowed. This doesn't ask the person. */
export const checkCameraPermission = (): Promise<boolean> =>
  isGrantedBy(() => readPermission('camera'), BRASK_LOG_TAG);

/** Asks the person to allow the camera, if the phone still lets it. */
export const requestCameraPermission = (): Promise<boolean> =>
  isGrantedBy(() => requestPermission('camera'), BRASK_LOG_TAG);
