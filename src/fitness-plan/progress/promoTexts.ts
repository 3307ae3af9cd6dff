import { hasRecentMeasurement } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString, type PlanStringKey } from '#fitness-plan/strings';

// Texts that invite to a measurement. They show while a plan without a target has no figures.

interface PromoKeys {
  title: PlanStringKey;
  description: PlanStringKey;
  callToAction: PlanStringKey;
  chromeText: PlanStringKey;
}

const KEYS: Partial<Record<OutcomeGoalTypeEnum, PromoKeys>> = {
  GAIN_MUSCLE: {
    title: 'generic_plan_build_muscle_big_promo',
    description: 'generic_plan_build_muscle_promo_description',
    callToAction: 'generic_plan_lose_fat_gain_muscle_promo_cta',
    chromeText: 'generic_plan_build_muscle_small_promo',
  },
  LOSE_FAT: {
    title: 'generic_plan_lose_fat_big_promo',
    description: 'generic_plan_lose_fat_promo_description',
    callToAction: 'generic_plan_lose_fat_gain_muscle_promo_cta',
    chromeText: 'generic_plan_lose_fat_small_promo',
  },
  MOVE_BETTER: {
    title: 'generic_plan_move_better_big_promo',
    description: 'generic_plan_move_better_promo_description',
    callToAction: 'generic_plan_move_better_promo_cta',
    chromeText: 'generic_plan_move_better_small_promo',
  },
};

/** The texts that differ for people with a recent measurement. */
const getMeasuredKeys = (goal: OutcomeGoalTypeEnum): Partial<PromoKeys> => ({
  description:
    goal === 'MOVE_BETTER'
      ? 'generic_plan_assessed_description'
      : 'generic_plan_scanned_description',
  callToAction: 'generic_plan_measured_cta',
  chromeText: 'generic_plan_measured_small_promo',
});

/** Whether there's a measurement to invite to. The band measures the heart rate by itself. */
export const hasPromo = (goal: OutcomeGoalTypeEnum): boolean => goal in KEYS;

const textOf = (method: string, part: keyof PromoKeys) => (goal: OutcomeGoalTypeEnum) => {
  const keys = KEYS[goal];
  const measuredKeys = hasRecentMeasurement(goal) ? getMeasuredKeys(goal) : {};
  if (keys) return getString(measuredKeys[part] ?? keys[part]);
  throw new Error(
    goal === 'CARDIO_OVERALL'
      ? 'CARDIO_OVERALL is not a active goal post beta-2'
      : `Invalid goal for method ${method}`,
  );
};

export const getGenericPlanBigPromoTitleByGoal = textOf(
  'getGenericPlanBigPromoTitleByGoal',
  'title',
);
export const getGenericPlanBigPromoDescriptionByGoal = textOf(
  'getGenericPlanBigPromoDescriptionByGoal',
  'description',
);
export const getGenericPlanBigPromoCTAByGoal = textOf(
  'getGenericPlanBigPromoCTAByGoal',
  'callToAction',
);
export const getGenericPlanChromeText = textOf('getGenericPlanChromeText', 'chromeText');
