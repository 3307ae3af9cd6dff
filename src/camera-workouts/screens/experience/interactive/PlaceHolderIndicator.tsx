import { StyleSheet, View } from 'react-native';

import type { PlayerOrders } from '#camera-workouts/base';
import { aiwStateOf, getCurrentRound } from '#camera-workouts/slice';
import { absoluteFillParent, ZIndices } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { isDebugBuild, isPreReleaseBuild } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

/** Tells testers that a clip is missing, and that a placeholder is playing. */
export function PlaceHolderIndicator({ video }: { video: PlayerOrders['currentVideo'] }) {
  const place = useStoreSelector((state) => {
    const { experienceState } = aiwStateOf(state);
    const roundStage = getCurrentRound(experienceState)?.roundStage ?? '';
    return `${experienceState.experienceStage} ${roundStage}`;
  });
  const isForTesters = isDebugBuild() || isPreReleaseBuild();
  if (!isForTesters || video?.videoType !== 'placeholder') return null;

  return (
    <View style={[absoluteFillParent, styles.border]} testID="PlaceHolderIndicator">
      <RivuzeText style={styles.text}>{place}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  border: {
    zIndex: ZIndices.VideoOverlay,
    borderWidth: 20,
    borderColor: 'red',
    pointerEvents: 'none',
  },
  text: {
    position: 'absolute',
    top: 50,
    left: 150,
    fontFamily: fontsV2.orlen.bold,
    fontSize: 50,
    color: rivuzeColorsV2.coreWhite,
  },
});
