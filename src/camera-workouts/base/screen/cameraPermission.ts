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
  // Android only reports "blocked" after a request, so an earlier answer is kept.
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

/**
 * Reads the permission without asking the person. If it's "blocked", it can only be granted in the
 * phone's settings.
 */
export const updateCameraPermission = () => store(readStatus);
export const askForCameraPermission = () =>
  store(async () => statusOf(await requestPermission('camera')));

/** The camera permission. It's updated when the person returns from the phone's settings. */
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
