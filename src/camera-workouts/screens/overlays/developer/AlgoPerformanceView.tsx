import { StyleSheet, View } from 'react-native';

import { aiwStateOf } from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** Shows how long the phone's models need for each picture. */
export function AlgoPerformanceView() {
  const { metrics, showAlgorithmPerformance } = useStoreSelector(
    (state) => aiwStateOf(state).debugState,
  );
  if (!showAlgorithmPerformance) return null;

  return (
    <View style={styles.strip} pointerEvents="none">
      <RivuzeText style={styles.text} testID="AlgoPerformanceView">
        Avg. Runtime:
      </RivuzeText>
      <RivuzeText style={styles.text} testID="avgLatencyMs">
        {metrics.orchestratorMetrics.avgLatencyMs.toFixed(2)} ms
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    zIndex: ZIndices.VideoOverlay,
    flexDirection: 'row',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  text: { color: rivuzeColorsV2.coreWhite },
});
