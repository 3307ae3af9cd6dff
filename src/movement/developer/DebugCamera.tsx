import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { BraskCameraView } from '../capture/views';
import { requestCameraPermission } from '../pages/setup/cameraPermission';

/** Call this before the camera is shown. Rejects if it isn't allowed. */
export async function ensureCamera(): Promise<void> {
  if (!(await requestCameraPermission())) throw new Error("The camera isn't allowed");
}

/** The camera's picture, or its place while it's off. */
export const DebugCamera = ({ isOn }: { isOn: boolean }) => (
  <View style={styles.area}>
    {isOn ? (
      <BraskCameraView />
    ) : (
      <View style={styles.placeholder}>
        <RivuzeText style={styles.name}>Camera</RivuzeText>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 320 },
  placeholder: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.alternateBackground,
  },
  name: { fontSize: 60, textAlign: 'center' },
});
