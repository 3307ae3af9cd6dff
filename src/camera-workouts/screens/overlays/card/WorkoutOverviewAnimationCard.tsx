import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useApisContext, useEventLoggers } from '#camera-workouts/base';
import { EXERCISE_TO_TELVO_MOVEMENT } from '#camera-workouts/record';
import {
  aiwStateOf,
  catalogExerciseFromExerciseState,
  countCompletedExercisePerCircuit,
  isExperienceInterrupted,
  type RExerciseState,
} from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, centerItems } from '#camera-workouts/views';
import { MOVEMENT_TYPE_TO_DISPLAY_NAME, perfNow } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';
import { filterMap, ONE_SECOND_MS } from '#platform/utilities';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { AnimatedCardLabel } from './AnimatedCardLabel';

const CARD_DURATION_MS = 6 * ONE_SECOND_MS;

function nameExercise(exercise: RExerciseState): string | undefined {
  const { exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
  const movement = EXERCISE_TO_TELVO_MOVEMENT[exerciseTypeId];
  return movement && MOVEMENT_TYPE_TO_DISPLAY_NAME.get(movement);
}

/** Shows the parts of the workout. The warm-up is complete, and the rounds are next. */
export function WorkoutOverviewAnimationCard() {
  useCardEnd();
  const experience = useStoreSelector((state) => aiwStateOf(state).experienceState);
  const { rounds } = experience.interactiveState;
  const completed = countCompletedExercisePerCircuit(experience);

  return (
    <View style={[absoluteFillParent, centerItems, styles.card]} pointerEvents="none">
      <AnimatedCardLabel text={aiwLocalization('STAGE_WARMUP')} isCompleted />
      {rounds.map(({ exercises, roundProperties }, index) => (
        <AnimatedCardLabel
          key={roundProperties.roundId}
          text={aiwLocalization('STAGE_ROUND', { round: index + 1 })}
          isCompleted={completed[index] === exercises.length}
          expandList={rounds.length === 1 ? filterMap(exercises, nameExercise) : undefined}
        />
      ))}
    </View>
  );
}

/** Ends the card after a fixed time, without counting pauses. */
function useCardEnd() {
  const { playback } = useApisContext();
  const { log } = useEventLoggers('WorkoutAnimationCard');
  const isHeld = useStoreSelector((state) =>
    isExperienceInterrupted(aiwStateOf(state).experienceState.interruptState.interruptType),
  );
  const remainingMs = useRef(CARD_DURATION_MS);

  const logShown = useEffectEvent(() =>
    log.debug(`Loaded workoutAnimationCard for ${CARD_DURATION_MS} ms`),
  );
  useEffect(() => logShown(), []);

  useEffect(() => {
    if (isHeld) return undefined;
    const begunAt = perfNow();
    const timer = setTimeout(playback.onCardEnded, remainingMs.current);
    return () => {
      clearTimeout(timer);
      remainingMs.current -= perfNow() - begunAt;
    };
  }, [isHeld, playback]);
}

const styles = StyleSheet.create({
  card: { gap: rivuzeSpacing.base, backgroundColor: rivuzeColorsV2.coreWhite },
});
