import { useEffect } from 'react';

import { aiwActionCreators, aiwStateOf, getAiwState } from '#camera-workouts/slice';
import { AiwLogger, type PermissionStatus } from '#camera-workouts/vocabulary';
import { dispatch, useStoreSelector } from '#core/store';
import { isAndroid, type PermissionResult } from '#native';
import { describeError, readPermission, requestPermission, useAppState } from '#platform/utilities';

const statusOf = (result: PermissionResult): PermissionStatus =>
  result === 'never_ask_again' ? 'blocked' : result;

async function readStatus(): Promise<PermissionStatus> {
  const status = statusOf(await readPermission('camera'));
  // Android tells only who asks that it won't ask any more.
  const isStillBlocked =
    isAndroid() && getAiwState().generalState.cameraPermissionStatus === 'blocked';
  return status === 'denied' && isStillBlocked ? 'blocked' : status;
}

async function store(question: () => Promise<PermissionStatus>): Promise<PermissionStatus> {
  try {
    const status = await question();
    dispatch(aiwActionCreators.setCameraPermissionStatus(status));
    return status;
  } catch (error) {
    AiwLogger.error(`The phone didn't tell about the camera: ${describeError(error)}`);
    return getAiwState().generalState.cameraPermissionStatus;
  }
}

/** Asks the person nothing. After "blocked" only the phone's settings can grant the permission. */
export const updateCameraPermission = () => store(readStatus);
export const askForCameraPermission = () =>
  store(async () => statusOf(await requestPermission('camera')));

/** Follows the permission, also when the person comes back from the phone's settings. */
export function useCameraPermissions(): { permissionStatus: PermissionStatus } {
  const appState = useAppState();
  useEffect(() => {
    if (appState === 'active') void updateCameraPermission();
  }, [appState]);

  const permissionStatus = useStoreSelector(
    (state) => aiwStateOf(state).generalState.cameraPermissionStatus,
  );
  return { permissionStatus };
}
