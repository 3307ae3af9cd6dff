import { PfpDadeLog } from '#fitness-plan/metrics';
import { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString, type PlanStringKey } from '#fitness-plan/strings';

// Texts of the intake on a goal and on the figure that measures it.

type Goal = OutcomeGoalTypeEnum;

const KEYS = {
  [OutcomeGoalTypeEnum.GAINMUSCLE]: 'gain_muscle',
  [OutcomeGoalTypeEnum.LOSEFAT]: 'lose_fat',
  [OutcomeGoalTypeEnum.MOVEBETTER]: 'move_better',
  [OutcomeGoalTypeEnum.CARDIOOVERALL]: 'cardio_overall',
  [OutcomeGoalTypeEnum.NOGOAL]: undefined,
} as const;

/** The goal's part of a text's key. */
type GoalKey = NonNullable<(typeof KEYS)[Goal]>;

export const logInvalidGoal = (goal: Goal): void =>
  PfpDadeLog.error(`Invalid goal type passed: ${goal}`);

function keyOf(goal: Goal): GoalKey | undefined {
  if (!KEYS[goal]) logInvalidGoal(goal);
  return KEYS[goal];
}

const textOf = (toStringKey: (key: GoalKey) => PlanStringKey) => (goal: Goal) => {
  const key = keyOf(goal);
  return key ? getString(toStringKey(key)) : '';
};

export const getMetricDetailsGoalHeadline = textOf((key) => `metric_details_headline_${key}`);
export const getMetricDetailsGoalStateTextIntake = textOf(
  (key) => `intake_metric_details_current_goal_state_text_${key}`,
);
export const getMetricDetailsGoalStateTextMini = textOf(
  (key) => `mini_metric_details_current_goal_state_text_${key}`,
);
export const getMetricDetailsGoalImageText = textOf((key) => `metric_details_${key}_image_text`);
/** The text is both the link and the title of what it opens. */
export const getMetricDetailsGoalBottomSheetAboutText = textOf(
  (key) => `metric_details_${key}_bottom_sheet_about_text`,
);

/** Explains the figure. Only body fat has a normal range, and 0 means that there is none. */
export function getMetricDetailsGoalInfo(goal: Goal, low?: number, high?: number): string {
  const key = keyOf(goal);
  if (!key) return '';
  if (key !== 'lose_fat') return getString(`metric_details_${key}_info`);
  return low && high
    ? getString('metric_details_lose_fat_info', { percent_range: `${low}-${high}` })
    : getString('metric_details_lose_fat_info_without_range');
}

export function getResultsGoalBottomSheetAboutTextsArray(goal: Goal): string[] {
  const key = keyOf(goal);
  if (key === 'move_better') PfpDadeLog.error("Couldn't match the goal to data");
  if (!key || key === 'move_better') return [];
  return ([0, 1, 2] as const).map((index) =>
    getString(`results_${key}_bottom_sheet_about_info_${index}`),
  );
}

/** Explains a movement score, from the lowest range to the highest. */
export const getResultsMovementBottomSheetHeadlineToInfoRangeMapArray = () =>
  ([1, 2, 3, 4, 5] as const).map((range) => ({
    headline: getString(`results_move_better_brask_score_education_range_${range}_headline`),
    info: getString(`results_move_better_brask_score_education_range_${range}`),
  }));

const IMPROVED_KEYS = {
  [OutcomeGoalTypeEnum.GAINMUSCLE]: 'gain_muscle',
  [OutcomeGoalTypeEnum.LOSEFAT]: 'fat_loss',
  [OutcomeGoalTypeEnum.CARDIOOVERALL]: 'cardio',
} as const;

/** The key for an expected change. A movement score has none, as nobody can predict it. */
function improvedKeyOf(goal: Goal) {
  if (goal === OutcomeGoalTypeEnum.MOVEBETTER) return undefined;
  if (goal !== OutcomeGoalTypeEnum.NOGOAL) return IMPROVED_KEYS[goal];
  logInvalidGoal(goal);
  return undefined;
}

/** By how much the figure should improve over the whole plan. */
export function getPlanImprovementStringNameByGoalAndTarget(
  goal: Goal,
  from: number,
  to: number,
): string {
  const key = improvedKeyOf(goal);
  return key
    ? getString(`intensity_picker_card_${key}_prediction`, { from: String(from), to: String(to) })
    : '';
}

export function getPlanImprovementFootnoteByGoal(goal: Goal): string {
  const key = improvedKeyOf(goal);
  return key ? getString(`intensity_picker_card_${key}_footnote`) : '';
}
