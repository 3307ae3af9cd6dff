import { StyleSheet, View } from 'react-native';

import { aiwActionCreators, aiwStateOf } from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { DEFAULT_VOLUME_CONFIG } from '#camera-workouts/vocabulary';
import { dispatch, useStoreSelector } from '#core/store';
import { NativeSlider } from '#native/slider';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { cornerRadius, fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const { setUserMusicVolume, setUserTrainerVolume } = aiwActionCreators;
const { MUTED, MUSIC, TRAINER } = DEFAULT_VOLUME_CONFIG;

const setMusic = (volume: number) => dispatch(setUserMusicVolume(volume));
const setTrainer = (volume: number) => dispatch(setUserTrainerVolume(volume));

export function DebugVolumeSliders() {
  const isShown = useStoreSelector((state) => aiwStateOf(state).debugState.showDebugMusicVolume);
  const { userMusicVolume: music, userTrainerVolume: trainer } = useStoreSelector(
    (state) => aiwStateOf(state).generalState,
  );
  if (!isShown) return null;

  const share = ((music / trainer) * 100).toFixed(3);
  return (
    <View style={styles.panel}>
      <RivuzeText style={styles.text}>{`Music Volume: ${music.toFixed(3)} (${share}%)`}</RivuzeText>
      <NativeSlider
        accessibilityLabel="Music volume"
        minimumValue={MUTED}
        maximumValue={trainer}
        value={music}
        onValueChange={setMusic}
      />
      <RivuzeText style={styles.text}>{`Trainer Volume: ${trainer.toFixed(3)}`}</RivuzeText>
      <NativeSlider
        accessibilityLabel="Trainer volume"
        minimumValue={MUTED}
        maximumValue={200}
        value={trainer}
        onValueChange={setTrainer}
      />
      <RivuzePrimaryButton
        title="Reset"
        testID="ResetVolume"
        onPress={() => {
          setTrainer(TRAINER);
          setMusic(MUSIC);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: '50%',
    left: '5%',
    zIndex: ZIndices.Interruption,
    width: 400,
    padding: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  text: { fontFamily: fontsV2.orlen.bold, fontSize: 20 },
});
