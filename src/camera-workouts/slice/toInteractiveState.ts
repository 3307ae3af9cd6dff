/*
 * Turns a check-in workout into the experience state used for workouts. The workout's metadata
 * goes two ways: its rounds are mapped to the interactive state, and everything in it but the mode
 * is stored as the check-in state. Both meet in createExperienceState, and the workout's own
 * properties are laid over the result at the end. Nothing is changed in place, so the workout
 * passed in stays as it was.
 */
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { CheckInCatalogWorkout } from './checkIn';
import {
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  type RExperienceInteractiveState,
  type RExperienceState,
} from './experience';

interface WorkoutMetadata {
  rounds: readonly {
    roundId: string;
    exercises: readonly { exerciseId: string; exerciseTypeId: ExerciseTypeId }[];
  }[];
}

/**
 * Converts a check-in to the rounds and exercises of an interactive workout. Each exercise has one
 * level.
 */
export function toInteractiveState({
  workoutMetadata,
}: {
  workoutMetadata: WorkoutMetadata;
}): RExperienceInteractiveState {
  const rounds = workoutMetadata.rounds.map(({ roundId, exercises }) =>
    createRoundState({
      roundProperties: { roundId },
      exercises: exercises.map(({ exerciseId, exerciseTypeId }, index) => {
        // The required count is zero because the metadata gives no number of repetitions. This one
        // object then serves as all three levels, so a change of level leads to the same exercise.
        const exercise = createCatalogExercise({
          exerciseId,
          exerciseTypeId,
          repetitionsRequired: 0,
        });
        // The id is built from the round and the position, not from the exercise. If an exercise
        // comes twice in round 'r1', as the first and the third, its ids are 'r1-0' and 'r1-2'.
        // Reordering the exercises of a round therefore changes their ids.
        return createExerciseState({
          adaptationId: `${roundId}-${index}`,
          adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
        });
      }),
    }),
  );
  // Both video lists start empty, as no clip has been queued or played yet.
  return { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] };
}

/** Creates the state of a new check-in. */
export function checkInExperienceOf(workout: CheckInCatalogWorkout): RExperienceState {
  // Only the mode is taken out. The rounds stay in the check-in state, although toInteractiveState
  // reads them as well.
  const { workoutMode, ...checkInState } = workout.workoutMetadata;
  const experience = createExperienceState({
    workoutMode,
    checkInState,
    interactiveState: toInteractiveState(workout),
  });
  // The order of the spreads matters: where both have a property, the workout's value wins over
  // the one from createExperienceState. The merge is done one level down, as spreading the
  // workout's properties over the whole experience would put them in the wrong place.
  const workoutProperties = { ...experience.workoutProperties, ...workout.workoutProperties };
  return { ...experience, workoutProperties };
}
