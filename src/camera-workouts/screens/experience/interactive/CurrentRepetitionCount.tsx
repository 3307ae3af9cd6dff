import { StyleSheet, View } from 'react-native';

import {
  aiwStateOf,
  catalogExerciseFromExerciseState,
  currentRepCount,
  getCurrentExercise,
} from '#camera-workouts/slice';
import { ZIndices, useInsetPadding } from '#camera-workouts/views';
import { useStoreSelector } from '#core/store';
import { rivuzeSpacing } from '#ui/tokens';

import { RepetitionCount } from './RepetitionCount';

/** The number of repetitions. It shows from an exercise's first one to the end of its outro. */
export function CurrentRepetitionCount() {
  const padding = useInsetPadding();
  const repetitionCount = useStoreSelector((state) =>
    currentRepCount(aiwStateOf(state).eventsState),
  );
  const exercise = useStoreSelector((state) => {
    const { experienceState } = aiwStateOf(state);
    return experienceState.experienceStage === 'WORKOUT'
      ? getCurrentExercise(experienceState)
      : undefined;
  });
  if (!exercise || exercise.exerciseStage === 'INTRO') return null;

  const { repetitionsRequired } = catalogExerciseFromExerciseState(exercise);
  return (
    <View style={[styles.corner, padding]}>
      <RepetitionCount repCountData={{ repetitionCount, repetitionsRequired }} />
    </View>
  );
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: rivuzeSpacing.base,
    left: rivuzeSpacing.base,
    zIndex: ZIndices.VideoOverlay,
    pointerEvents: 'none',
  },
});
