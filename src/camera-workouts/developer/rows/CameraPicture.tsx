import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { askForCameraPermission, useCameraPermissions } from '#camera-workouts/base';
import { AiwCameraUtils } from '#native';
import { RecordingCamera } from '#native/recording-camera';
import { RivuzePrimaryButton } from '#ui/second-generation';

function OpenCamera() {
  useEffect(() => {
    AiwCameraUtils.notifyInitializeCamera();
  }, []);
  return <RecordingCamera style={styles.picture} />;
}

/** Shows the camera's picture, and keeps the camera on. */
export function CameraPicture() {
  const { permissionStatus } = useCameraPermissions();
  if (permissionStatus === 'granted') return <OpenCamera />;
  return (
    <RivuzePrimaryButton
      title={permissionStatus === 'blocked' ? 'Allow the camera in the settings' : 'Allow camera'}
      disabled={permissionStatus === 'blocked'}
      onPress={() => void askForCameraPermission()}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 3 / 4 } });
