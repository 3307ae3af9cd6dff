import { PfpDadeLog, type ExpectedChange } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString, type PlanStringKey } from '#fitness-plan/strings';

type Goal = OutcomeGoalTypeEnum;
type KeysByGoal<Name = never> = Partial<Record<Goal, PlanStringKey<Name>>>;

/** Targets that are the same for everybody. The other goals have personal targets. */
export const DadeStaticTargetScores = { CARDIO_OVERALL: 60, MOVE_BETTER: 80 } as const;

const TITLES: KeysByGoal = {
  LOSE_FAT: 'progress_widget_body_fat_title',
  GAIN_MUSCLE: 'progress_widget_muscle_mass_title',
  CARDIO_OVERALL: 'progress_widget_resting_heart_rate_title',
  MOVE_BETTER: 'progress_widget_movement_score_title',
};

const RECOMMENDATIONS: KeysByGoal = {
  CARDIO_OVERALL: 'progress_static_recommendations_heart_rate',
  MOVE_BETTER: 'progress_static_recommendations_movement',
};

const TARGETS: KeysByGoal<keyof ExpectedChange> = {
  LOSE_FAT: 'progress_widget_body_fat_target',
  GAIN_MUSCLE: 'progress_widget_muscle_mass_target',
  CARDIO_OVERALL: 'progress_widget_resting_heart_rate_target',
};

const textOf = (keys: KeysByGoal) => (goal: Goal) => keys[goal] && getString(keys[goal]);

export const getDadeProgressWidgetTitleForGoal = textOf(TITLES);
export const getDadeProgressWidgetStaticRecommendationForGoal = textOf(RECOMMENDATIONS);

/** The expected change of the figure over the whole plan, as a text. */
export function getDadeProgressModelBasedTarget(
  goal: Goal,
  { min, max }: ExpectedChange,
): string | undefined {
  const key = TARGETS[goal];
  if (key) return getString(key, { min, max });
  PfpDadeLog.warn('The goal is unsupported for model based target text');
  return undefined;
}

/**
 * The key of the text that explains the target. The text takes the plan's length as `planLength`.
 */
export function getProgressWidgetBottomSheetText(goal: Goal) {
  switch (goal) {
    case 'LOSE_FAT':
      return 'progress_target_bottom_sheet_content_lose_fat';
    case 'GAIN_MUSCLE':
      return 'progress_target_bottom_sheet_content_muscle_mass';
    case 'CARDIO_OVERALL':
      return 'progress_target_bottom_sheet_content_cardio';
    case 'MOVE_BETTER':
      throw new Error('Move better goal does not have a target label');
    case 'NO_GOAL':
      throw new Error('Invalid goal type used in plan to create target label');
  }
}
