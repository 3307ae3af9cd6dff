import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { isCameraMounted } from '#camera-workouts/rules';
import { aiwStateOf, getCurrentExercise, type RAiwState } from '#camera-workouts/slice';
import { absoluteFillParent, outOfSight } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { easeTo } from '#ui/layout';
import { rivuzeDurations } from '#ui/tokens';

import { useCameraViewAnimationStyle } from './cameraGeometry';
import { CameraModuleView, type CameraModuleViewProps } from './CameraModuleView';

type Shown = 'whole' | 'small' | 'hidden';

/** How the camera's picture shows. After the positioning, only developers see it. */
function getShown({ experienceState, debugState }: RAiwState): Shown {
  const { experienceStage } = experienceState;
  if (experienceStage === 'LEVELER' || experienceStage === 'POSITIONING') return 'whole';
  if (debugState.userPreviewMode === 'entire workout') return 'small';
  const isIntro = getCurrentExercise(experienceState)?.exerciseStage === 'INTRO';
  const isInIntro = experienceStage === 'WORKOUT' && isIntro;
  return debugState.userPreviewMode === 'during intro' && isInIntro ? 'small' : 'hidden';
}

/**
 * The camera's picture over the video. It stays mounted when it's hidden, as the camera would
 * otherwise stop.
 */
export function WorkoutCamera({ cameraManager }: Pick<CameraModuleViewProps, 'cameraManager'>) {
  const isMounted = useStoreSelector((state) =>
    isCameraMounted(aiwStateOf(state).experienceState.experienceStage),
  );
  const shown = useStoreSelector((state) => getShown(aiwStateOf(state)));
  const [size] = useState(() => new Animated.Value(shown === 'whole' ? 1 : 0));
  const style = useCameraViewAnimationStyle(size);

  useEffect(() => {
    const animation = easeTo(size, shown === 'whole' ? 1 : 0, rivuzeDurations.layout);
    animation.start();
    return () => animation.stop();
  }, [size, shown]);

  if (!isMounted) return null;
  return (
    <View style={[absoluteFillParent, styles[shown]]} pointerEvents="none">
      <Animated.View style={[absoluteFillParent, style]}>
        <CameraModuleView cameraManager={cameraManager} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { backgroundColor: 'black' },
  small: {},
  hidden: outOfSight,
});
