import { isCachedPfpVersionBefore, recordUnexpectedError } from '#fitness-plan/base';
import { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';

const KEYS = {
  [OutcomeGoalTypeEnum.GAINMUSCLE]: 'gain_muscle',
  [OutcomeGoalTypeEnum.LOSEFAT]: 'lose_fat',
  [OutcomeGoalTypeEnum.MOVEBETTER]: 'move_better',
  [OutcomeGoalTypeEnum.CARDIOOVERALL]: 'cardio_overall',
  [OutcomeGoalTypeEnum.NOGOAL]: 'default_error',
} as const;

/**
 * The goal's part of a text's key. Without a goal there's a text all the same, and an error is
 * recorded.
 */
function keyOf(goal: OutcomeGoalTypeEnum, asker: string) {
  if (goal === OutcomeGoalTypeEnum.NOGOAL) {
    recordUnexpectedError(`cantHandleGoal-${goal}-${asker}`);
  }
  return KEYS[goal];
}

const isBeforeBeta2 = () => isCachedPfpVersionBefore('BETA 2');

/** The goal as "losing fat", within a sentence. */
export const getDescriptiveVerbGoal = (goal: OutcomeGoalTypeEnum): string =>
  getString(`descriptive_verb_goal_${keyOf(goal, 'getDescriptiveVerbGoal')}`);

/** The goal as "lose fat", within a sentence. */
export function getShortVerbGoal(goal: OutcomeGoalTypeEnum): string {
  const key = keyOf(goal, 'getShortVerbGoal');
  const hadOtherWords = key === 'lose_fat' || key === 'move_better';
  return getString(
    hadOtherWords && isBeforeBeta2() ? `short_verb_goal_${key}_old` : `short_verb_goal_${key}`,
  );
}

/** The goal as "Lose fat", by itself. */
export function getCapitalizedGoal(goal: OutcomeGoalTypeEnum): string {
  const key = keyOf(goal, 'getCapitalizedGoal');
  return getString(
    key === 'move_better' && isBeforeBeta2()
      ? 'capitalized_goal_move_better_old'
      : `capitalized_goal_${key}`,
  );
}
