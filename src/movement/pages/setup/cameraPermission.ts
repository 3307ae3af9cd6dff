import { isGrantedBy, readPermission, requestPermission } from '#platform/utilities';

import { BRASK_LOG_TAG } from '../../base/log';

/** Asks the person nothing. */
export const checkCameraPermission = (): Promise<boolean> =>
  isGrantedBy(() => readPermission('camera'), BRASK_LOG_TAG);

/** Asks the person, if the phone still does. */
export const requestCameraPermission = (): Promise<boolean> =>
  isGrantedBy(() => requestPermission('camera'), BRASK_LOG_TAG);
