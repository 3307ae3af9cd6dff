import type { WorkoutsAIExercise, WorkoutsAIMovementV2 } from '#biometrics/requests';
import { findFormErrors, getPerfectRepsCount } from '#camera-workouts/vocabulary';

import type { Rounds } from '../movements/rounds';

/** How one movement went, over all rounds. */
export interface ExerciseData {
  completedReps: number;
  perfectReps: number;
  /** Whether the camera has judged its form. */
  containErrors: boolean;
  /** In percent: up to and including each round in which it was done. */
  perfectRepsByRound: readonly number[];
}

/** A whole number. */
export const getPerfectRepsPercentage = (completedReps: number, perfectReps: number): number =>
  completedReps > 0 ? Math.round((100 * perfectReps) / completedReps) : 0;

const NOTHING_DONE: ExerciseData = {
  completedReps: 0,
  perfectReps: 0,
  containErrors: false,
  perfectRepsByRound: [],
};

function addEntry(before: ExerciseData, entry: WorkoutsAIMovementV2): ExerciseData {
  if (entry.completedReps === 0) return before;
  // Nobody has seen anything wrong in a movement whose form isn't judged.
  const formErrors = findFormErrors(entry) ?? [];
  const completedReps = before.completedReps + entry.completedReps;
  const perfectReps = before.perfectReps + getPerfectRepsCount(formErrors, entry.completedReps);
  const percentage = getPerfectRepsPercentage(completedReps, perfectReps);
  return {
    completedReps,
    perfectReps,
    containErrors: before.containErrors || formErrors.length > 0,
    perfectRepsByRound: [...before.perfectRepsByRound, percentage],
  };
}

/** In the order in which the movements came up first. */
export function getExercisesData(rounds: Rounds): ReadonlyMap<WorkoutsAIExercise, ExerciseData> {
  const exercises = new Map<WorkoutsAIExercise, ExerciseData>();
  for (const entry of rounds.flatMap((round) => round.exercises)) {
    exercises.set(entry.exercise, addEntry(exercises.get(entry.exercise) ?? NOTHING_DONE, entry));
  }
  return exercises;
}
