import { StyleSheet, View } from 'react-native';

import { useApisContext } from '#camera-workouts/base';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, CloseButton } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { LiveRegion, RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Box } from './Box';

/** Covers the camera's picture until the person is in the frame. */
export function PositioningOverlay() {
  const { onFinishedSubFlow } = useApisContext();
  const isInFrame = useStoreSelector(
    (state) => aiwStateOf(state).eventsState.ame.isPersonInFrame === true,
  );

  return (
    <View style={absoluteFillParent}>
      <Box boxColor={isInFrame ? rivuzeColorsV2.brand200 : undefined}>
        <LiveRegion role="status" style={styles.sign}>
          <RivuzeText style={styles.text}>
            {aiwLocalization(isInFrame ? 'POSITIONING_HOLD' : 'POSITIONING_STEP_BACK')}
          </RivuzeText>
        </LiveRegion>
      </Box>
      <CloseButton
        tintColor={rivuzeColorsV2.coreWhite}
        onPress={() => onFinishedSubFlow('POSITIONING', 'EXIT')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sign: {
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: `${rivuzeColorsV2.coreDark}d9`,
  },
  text: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
