import type { WorkoutsAIExercise, WorkoutsAIMovementV2 } from '#biometrics/requests';
import { EXERCISE_TO_ERROR_INPUT, RepErrorSeverity } from '#camera-workouts/vocabulary';

import type { Rounds } from '../movements/rounds';

/** From it on an error spoils a repetition. */
const MAXIMUM_ERROR_SEVERITY = RepErrorSeverity.BAD;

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

/** All that were reported, whatever their severity. */
export function formErrorsOf({ exercise, errors }: WorkoutsAIMovementV2) {
  const field = EXERCISE_TO_ERROR_INPUT.get(exercise);
  return (field && errors.workoutsAIMovementErrorsInput?.[field]) ?? [];
}

export const isSpoiling = ({ severity }: { severity: number }): boolean =>
  severity >= MAXIMUM_ERROR_SEVERITY;

/** Nobody has seen anything wrong in the others. */
function getPerfectRepsCount(entry: WorkoutsAIMovementV2): number {
  const spoiled = formErrorsOf(entry)
    .filter(isSpoiling)
    .map(({ repIndex }) => repIndex)
    .filter((repetition) => repetition >= 1 && repetition <= entry.completedReps);
  return entry.completedReps - new Set(spoiled).size;
}

const NOTHING_DONE: ExerciseData = {
  completedReps: 0,
  perfectReps: 0,
  containErrors: false,
  perfectRepsByRound: [],
};

function addEntry(before: ExerciseData, entry: WorkoutsAIMovementV2): ExerciseData {
  if (entry.completedReps === 0) return before;
  const completedReps = before.completedReps + entry.completedReps;
  const perfectReps = before.perfectReps + getPerfectRepsCount(entry);
  const percentage = getPerfectRepsPercentage(completedReps, perfectReps);
  return {
    completedReps,
    perfectReps,
    containErrors: before.containErrors || formErrorsOf(entry).length > 0,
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
