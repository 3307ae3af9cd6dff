import { StyleSheet, View } from 'react-native';

import { RecordingCamera } from '#native/recording-camera';
import { BuildInfo } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

/**
 * The camera's picture, which fills its parent. The camera is on while this is shown, until
 * `CameraManager` stops it.
 */
export function BraskCameraView() {
  return (
    <View style={styles.frame}>
      {BuildInfo.isSimulator() && (
        <View style={[StyleSheet.absoluteFill, styles.placeholder]}>
          <RivuzeText style={styles.name}>Camera</RivuzeText>
        </View>
      )}
      <RecordingCamera style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  // Only testers see this, when the camera has no picture.
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.alternateBackground,
  },
  name: { fontSize: 60 },
});
