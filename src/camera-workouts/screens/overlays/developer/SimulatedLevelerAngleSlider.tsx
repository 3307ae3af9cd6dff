import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FlowDirector } from '#camera-workouts/engine';
import { aiwStateOf } from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { NativeSlider } from '#native/slider';
import { BuildInfo } from '#platform/utilities';

/** A slider for the phone's angle, as a simulator can't be tilted. */
export function SimulatedLevelerAngleSlider() {
  const [isOnSimulator] = useState(BuildInfo.isSimulator);
  const areTogglesShown = useStoreSelector(
    (state) => aiwStateOf(state).debugState.showDebugToggles,
  );
  if (!isOnSimulator || !areTogglesShown) return null;

  return (
    <View style={styles.upright}>
      <NativeSlider
        accessibilityLabel="Phone angle"
        minimumValue={-120}
        maximumValue={70}
        value={20}
        onValueChange={(angle) =>
          FlowDirector.instance?.services.publishers.levelerPublisher.notifyNewDebugAngle(angle)
        }
        style={styles.slider}
      />
    </View>
  );
}

const LENGTH = 300;
const WIDTH = 48;

const styles = StyleSheet.create({
  upright: {
    position: 'absolute',
    top: 150,
    // The slider is rotated around its center.
    left: (WIDTH - LENGTH) / 2,
    zIndex: ZIndices.Interruption,
    transform: [{ rotate: '90deg' }],
  },
  slider: { width: LENGTH },
});
