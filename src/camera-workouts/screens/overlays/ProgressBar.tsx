import { StyleSheet, View } from 'react-native';

import { ZIndices } from '#camera-workouts/views';
import { rivuzeColorsV2 } from '#ui/tokens';

/** The progress of the video, along its lower edge. */
export function ProgressBar({ progressPercentage }: { progressPercentage: number }) {
  const isWithinFilm = progressPercentage >= 0 && progressPercentage <= 100;
  return (
    <View style={styles.bar} testID="ProgressBar">
      <View style={[styles.passed, { width: `${isWithinFilm ? progressPercentage : 0}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 18,
    zIndex: ZIndices.VideoOverlay,
    backgroundColor: rivuzeColorsV2.coreDark,
    opacity: 0.85,
  },
  passed: { height: '100%', backgroundColor: rivuzeColorsV2.core200 },
});
