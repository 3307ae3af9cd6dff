import { catalogExerciseFromExerciseState, type RExerciseState } from '#camera-workouts/slice';

import { OTHER_SIDE_BILATERAL_EXERCISE_OF } from './bilateralExercises';
import type { AdaptionDecision, AdaptionRuleResults } from './ExerciseAdaptionRecord';

/** An exercise that was done, and what its form speaks for. */
export interface DoneExercise {
  state: RExerciseState;
  repsDone: number;
  algoDecision: AdaptionDecision;
}

interface ExerciseEvaluation {
  adaptionStateResult: AdaptionDecision;
  adaptionsRulesResults: AdaptionRuleResults;
}

/** The decision that holds. `before` are those that were done earlier in the same round. */
export function evaluateExerciseData(
  { state, repsDone, algoDecision }: DoneExercise,
  before: readonly DoneExercise[],
): ExerciseEvaluation {
  const { exerciseTypeId, repetitionsRequired } = catalogExerciseFromExerciseState(state);

  // One side must not become harder than the other.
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
