import { useEffect } from 'react';

import { aiwActionCreators, aiwStateOf, getAiwState } from '#camera-workouts/slice';
import { AiwLogger, type PermissionStatus } from '#camera-workouts/vocabulary';
import { dispatch, useStoreSelector } from '#core/store';
import { ANDROID_PERMISSIONS, isAndroid, NativePermissions } from '#native';
import { describeError, useAppState } from '#platform/utilities';

const { CAMERA } = ANDROID_PERMISSIONS;

async function readPermission(): Promise<PermissionStatus> {
  if (!isAndroid()) {
    const status = await NativePermissions.hasPermission('camera');
    if (status === 'authorized') return 'granted';
    return status === 'denied' ? 'blocked' : 'denied';
  }
  if (await NativePermissions.check(CAMERA)) return 'granted';
  // Android tells only who asks that it won't ask any more.
  const { cameraPermissionStatus } = getAiwState().generalState;
  return cameraPermissionStatus === 'blocked' ? 'blocked' : 'denied';
}

async function requestPermission(): Promise<PermissionStatus> {
  if (!isAndroid()) {
    return (await NativePermissions.promptForPermission('camera')) ? 'granted' : 'blocked';
  }
  const { [CAMERA]: result } = await NativePermissions.requestMultiple([CAMERA]);
  return result === 'never_ask_again' ? 'blocked' : (result ?? 'denied');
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
export const updateCameraPermission = () => store(readPermission);
export const askForCameraPermission = () => store(requestPermission);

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
