import type {
  MacronutrientRatio,
  MealComponentView,
  MealPlanSummaryResponse,
} from '#nutrition/client';

/** The shares when nothing is planned, or the meals' contents are unknown. */
export const NO_RATIO: MacronutrientRatio = { carbRatio: 0, proteinRatio: 0, fatRatio: 0 };

const toPercent = (share: number) => Math.round(share * 100);

/** The shares of the macronutrients in the plan, in percent. */
export function getMacronutrientRatio(plan?: MealPlanSummaryResponse): MacronutrientRatio {
  const ratio = plan?.mealPlanSummaries?.[0]?.nutritionalMetadata?.macronutrientRatio;
  if (!ratio) return NO_RATIO;
  return {
    carbRatio: toPercent(ratio.carbRatio),
    proteinRatio: toPercent(ratio.proteinRatio),
    fatRatio: toPercent(ratio.fatRatio),
  };
}

export const getMealComponents = (plan: MealPlanSummaryResponse): readonly MealComponentView[] =>
  plan.mealPlanSummaries?.flatMap(({ mealComponentViews = [] }) => mealComponentViews) ?? [];

export const isEaten = ({ adherenceMetadata }: MealComponentView): boolean =>
  adherenceMetadata?.markedAsEaten === true;
