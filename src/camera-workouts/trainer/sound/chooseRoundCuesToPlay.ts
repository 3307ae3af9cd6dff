/*
 * Chooses the spoken cues that tell how the exercises change after a round. Each exercise is
 * looked up in the round's regressions and progressions, and the change becomes the fields that a
 * fitting cue must have. The cues found keep the order of the exercises, between an intro and an
 * outro.
 */
import {
  catalogExerciseFromExerciseState,
  type CatalogSound,
  type RExerciseState,
  type RRoundState,
} from '#camera-workouts/slice';
import { listPickRandom, type ExerciseTypeId } from '#camera-workouts/vocabulary';
import { filterMap } from '#platform/utilities';

import { OTHER_SIDE_BILATERAL_EXERCISE_OF } from '../adaption/bilateralExercises';
import { nextExerciseLevelOf, prevExerciseLevelOf } from '../adaption/levels';

/**
 * How an exercise changes in the next rounds. Two exercises of the same type change in the same
 * way.
 */
interface Adaption {
  audioType: 'adaption_progression' | 'adaption_regression';
  exerciseTypeId: ExerciseTypeId;
  nextExTypeId: ExerciseTypeId;
}

function getAdaption(exercise: RExerciseState, round: RRoundState): Adaption | undefined {
  const { exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
  // A type in both lists counts as a regression.
  const isEasier = round.regressions.includes(exerciseTypeId);
  if (!isEasier && !round.progressions.includes(exerciseTypeId)) return undefined;

  const getLevel = isEasier ? prevExerciseLevelOf : nextExerciseLevelOf;
  // If there is no level in that direction, the exercise has no adaption and gets no cue.
  const level = getLevel(exercise.exerciseLevel);
  return (
    level && {
      audioType: isEasier ? 'adaption_regression' : 'adaption_progression',
      exerciseTypeId,
      nextExTypeId: exercise.adaptationExercise[level].exerciseTypeId,
    }
  );
}

/** The cues about the next round. Empty if nothing changes. */
export function chooseRoundCuesToPlay(
  round: RRoundState,
  cues: readonly CatalogSound[],
): CatalogSound[] {
  // Picks at random among the cues that match all wanted fields, whatever their other fields hold.
  // Without a match the result is undefined.
  const pick = (wanted: Partial<CatalogSound>) =>
    listPickRandom(
      cues.filter((cue) =>
        Object.entries(wanted).every(([field, value]) => Reflect.get(cue, field) === value),
      ),
    );
  const named = new Set<ExerciseTypeId>();
  const adaptions = filterMap(round.exercises, (exercise) => {
    const adaption = getAdaption(exercise, round);
    if (!adaption) return undefined;
    const { exerciseTypeId } = adaption;
    // The cue about one side also counts for the other.
    const otherSide = OTHER_SIDE_BILATERAL_EXERCISE_OF[exerciseTypeId] ?? exerciseTypeId;
    if (named.has(exerciseTypeId) || named.has(otherSide)) return undefined;
    const cue = pick({ ...adaption });
    // A type is only remembered once a cue was found. If the left side has none, the right side
    // can still bring its own.
    if (cue) named.add(exerciseTypeId);
    return cue;
  });
  // An intro and outro alone would announce nothing.
  if (adaptions.length === 0) return [];
  const [intro, outro] = [
    pick({ audioType: 'adaption_intro' }),
    pick({ audioType: 'adaption_outro' }),
  ];
  // A missing intro or outro is left out, and the others still play.
  return filterMap([intro, ...adaptions, outro], (cue) => cue);
}
