import { StyleSheet, View } from 'react-native';

import { useApisContext } from '#camera-workouts/base';
import { isWaitingForPreconditions } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, centerItems, CloseButton } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** Shows that something is still loading, with a way to leave the workout. */
export function PreconditionsOverlay() {
  const { onFinishedSubFlow } = useApisContext();
  const experience = useStoreSelector((state) => aiwStateOf(state).experienceState);
  if (!isWaitingForPreconditions(experience)) return null;

  return (
    <View style={[absoluteFillParent, centerItems, styles.cover]}>
      <RivuzeActivityIndicator />
      <RivuzeText style={styles.text}>{aiwLocalization('LOADING_WORKOUT')}</RivuzeText>
      <CloseButton
        tintColor={rivuzeColorsV2.coreWhite}
        onPress={() => onFinishedSubFlow(experience.experienceStage, 'EXIT')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { gap: rivuzeSpacing.base, backgroundColor: rivuzeColorsV2.coreDark },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite },
});
