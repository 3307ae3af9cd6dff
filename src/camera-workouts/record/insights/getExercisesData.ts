import type { WorkoutsAIExercise, WorkoutsAIMovementV2 } from '#biometrics/requests';
import { findFormErrors, getPerfectRepsCount } from '#camera-workouts/vocabulary';

import type { Rounds } from '../movements/rounds';

/** The results of one exercise in all rounds. */
export interface ExerciseData {
  completedReps: number;
  perfectReps: number;
  /** Whether the exercise's form was judged. */
  containErrors: boolean;
  /** The percentage of repetitions in good form after each round with this exercise. */
  perfectRepsByRound: readonly number[];
}

/** The percentage of repetitions in good form, as a whole number. */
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
  // Without a judgment of the form, there are no errors.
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

/** The exercises, in the order in which they first appeared. */
export function getExercisesData(rounds: Rounds): ReadonlyMap<WorkoutsAIExercise, ExerciseData> {
  const exercises = new Map<WorkoutsAIExercise, ExerciseData>();
  for (const entry of rounds.flatMap((round) => round.exercises)) {
    exercises.set(entry.exercise, addEntry(exercises.get(entry.exercise) ?? NOTHING_DONE, entry));
  }
  return exercises;
}
