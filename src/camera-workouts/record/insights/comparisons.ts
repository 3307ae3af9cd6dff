// Finds out what was special about a workout, also compared with earlier ones.

import type { WorkoutsAIExercise, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { WorkoutsAIMovementsTrend } from '#platform/health-data';

import { getExercisesData, getPerfectRepsPercentage, type ExerciseData } from './getExercisesData';

export interface EarlierWorkout {
  labsHealthContentId: string | null;
  movements: WorkoutsAIMovementsV2;
}
/** Earlier workouts, with the newest first. */
export type History = readonly EarlierWorkout[];

type ExercisesData = ReadonlyMap<WorkoutsAIExercise, ExerciseData>;

/** The exercises whose form was judged. */
const listJudged = (exercises: ExercisesData) =>
  [...exercises].filter(([, data]) => data.containErrors && data.completedReps > 0);

/** Chooses another exercise than last time, if one is equally good. */
const chooseUnlike = (
  movements: readonly WorkoutsAIExercise[],
  previous: WorkoutsAIExercise | undefined,
) => movements.find((movement) => movement !== previous) ?? movements[0];

function findInHistory<Value>(
  history: History,
  read: (movements: WorkoutsAIMovementsV2) => Value | null | undefined,
): Value | undefined {
  for (const { movements } of history) {
    const value = read(movements);
    if (value) return value;
  }
  return undefined;
}

/** The exercise with the weakest form. Undefined if all were perfect. */
export function getFocusExercise(
  exercises: ExercisesData,
  history: History,
): WorkoutsAIExercise | undefined {
  const judged = listJudged(exercises).map(
    ([movement, { perfectReps, completedReps }]) =>
      [movement, perfectReps / completedReps] as const,
  );
  const weakest = Math.min(1, ...judged.map(([, ratio]) => ratio));
  if (weakest === 1) return undefined;
  const previous = findInHistory(
    history,
    ({ focusArea }) => focusArea.workoutsAIMovementsFocusArea?.exercise,
  );
  const tied = judged.filter(([, ratio]) => ratio === weakest).map(([movement]) => movement);
  return chooseUnlike(tied, previous);
}

interface Highlight {
  exercise: WorkoutsAIExercise;
  message: string;
}

const isFlawless = ({ completedReps, perfectReps }: ExerciseData) => perfectReps === completedReps;

/** An exercise without errors, or else one that improved from round to round. */
export function getHighlightExercise(
  exercises: ExercisesData,
  history: History,
): Highlight | undefined {
  const judged = listJudged(exercises);
  const previous = findInHistory(
    history,
    ({ highlight }) => highlight.workoutsAIMovementsHighlight?.exercise,
  );
  const flawless = judged.filter(([, data]) => isFlawless(data)).map(([movement]) => movement);
  const best = chooseUnlike(flawless, previous);
  if (best) return { exercise: best, message: 'Perfect form in every rep.' };

  let improved: Highlight | undefined;
  let mostPerfectReps = 0;
  for (const [exercise, { perfectReps, perfectRepsByRound }] of judged) {
    const [first = 0] = perfectRepsByRound;
    const last = perfectRepsByRound.at(-1) ?? 0;
    if (first >= last || perfectReps <= mostPerfectReps) continue;
    mostPerfectReps = perfectReps;
    const message = `Your form got better as you went on: from ${first}% good reps to ${last}%.`;
    improved = { exercise, message };
  }
  return improved;
}

/** The first exercise whose form was better than the last time. */
export function getImprovedExerciseByWorkouts(
  exercises: ExercisesData,
  history: History,
): Highlight | undefined {
  const left = new Map(listJudged(exercises));
  for (const { movements } of history) {
    if (left.size === 0) return undefined;
    for (const [exercise, before] of getExercisesData(movements.rounds)) {
      const data = left.get(exercise);
      // An exercise that was skipped that day can't be compared.
      if (!data || before.completedReps === 0) continue;
      left.delete(exercise);
      const now = getPerfectRepsPercentage(data.completedReps, data.perfectReps);
      const then = getPerfectRepsPercentage(before.completedReps, before.perfectReps);
      if (now <= then) continue;
      return { exercise, message: `${now}% good reps, up from ${then}% last time.` };
    }
  }
  return undefined;
}

/** The percentage from the last time that the person did the same workout. */
export const getPreviousPerfectRepsPercentage = (
  history: History,
  labCatalogId: string,
): number | undefined =>
  history.find(({ labsHealthContentId }) => labsHealthContentId === labCatalogId)?.movements
    .perfectRepsPercentage;

export function getTrend(current: number, previous: number | undefined): WorkoutsAIMovementsTrend {
  if (!previous) return 'NoPreviousData';
  if (previous === current) return 'NoChange';
  return previous < current ? 'Improvement' : 'Deterioration';
}
