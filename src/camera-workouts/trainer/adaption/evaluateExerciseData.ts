import { catalogExerciseFromExerciseState, type RExerciseState } from '#camera-workouts/slice';

import { OTHER_SIDE_BILATERAL_EXERCISE_OF } from './bilateralExercises';
import type { AdaptionDecision, AdaptionRuleResults } from './ExerciseAdaptionRecord';

/** A completed exercise, and the decision by its form. */
export interface DoneExercise {
  state: RExerciseState;
  repsDone: number;
  algoDecision: AdaptionDecision;
}

interface ExerciseEvaluation {
  adaptionStateResult: AdaptionDecision;
  adaptionsRulesResults: AdaptionRuleResults;
}

/**
 * Makes the final decision about an exercise. `before` has the exercises that were done earlier in
 * the same round.
 */
export function evaluateExerciseData(
  { state, repsDone, algoDecision }: DoneExercise,
  before: readonly DoneExercise[],
): ExerciseEvaluation {
  const { exerciseTypeId, repetitionsRequired } = catalogExerciseFromExerciseState(state);

  // An exercise for one side of the body has to stay as hard as that for the other side.
  const otherSide = OTHER_SIDE_BILATERAL_EXERCISE_OF[exerciseTypeId];
  const first = before.findIndex(
    (done) => catalogExerciseFromExerciseState(done.state).exerciseTypeId === otherSide,
  );
  if (before[first]) {
    const { adaptionStateResult } = evaluateExerciseData(before[first], before.slice(0, first));
    return { adaptionStateResult, adaptionsRulesResults: { FollowsOtherSide: true } };
  }

  const IsSkippedByUser = state.isSkippedByUser;
  const IsLessThanHalfDone = repsDone < repetitionsRequired / 2;
  return {
    adaptionStateResult: IsSkippedByUser || IsLessThanHalfDone ? 'none' : algoDecision,
    adaptionsRulesResults: { IsSkippedByUser, IsLessThanHalfDone },
  };
}
