import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { FlowDirector } from '#camera-workouts/engine';
import { aiwActionCreators, aiwStateOf } from '#camera-workouts/slice';
import { centerItems, ZIndices } from '#camera-workouts/views';
import { dispatch, useStoreSelector } from '#core/store';
import { BuildInfo } from '#platform/utilities';
import { IcoRunningFigure } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

/** A button that inverts whether the phone sees a person. */
export function DebugTogglesButton() {
  const [isOnSimulator] = useState(BuildInfo.isSimulator);
  const { isSimulateEventsEnabled, isMockCamEnabled, showDebugToggles } = useStoreSelector(
    (state) => aiwStateOf(state).debugState,
  );
  const isInFrame = useStoreSelector((state) => aiwStateOf(state).eventsState.ame.isPersonInFrame);
  const isNeeded = isOnSimulator && !isMockCamEnabled && showDebugToggles;
  if (!isSimulateEventsEnabled && !isNeeded) return null;

  return (
    <Pressable
      role="button"
      aria-label="Person in frame"
      onPress={() => {
        const run = FlowDirector.instance;
        if (!run) return;
        run.services.ameManagement.togglePositioningOverride();
        dispatch(aiwActionCreators.setIsPersonInFrame(!isInFrame));
      }}
      style={[centerItems, styles.button, !isInFrame && styles.outOfFrame]}
    >
      <IcoRunningFigure color={isInFrame ? rivuzeColorsV2.coreDark : rivuzeColorsV2.coreWhite} />
    </Pressable>
  );
}

const SIZE = 55;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 30,
    bottom: 80,
    zIndex: ZIndices.Override,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: rivuzeColorsV2.brand200,
  },
  outOfFrame: { backgroundColor: rivuzeColorsV2.error },
});
