import { getConfigurationForPreference } from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';

const DAYS_PER_WEEK = 7;

/** Describes the meals of a planned week: "Breakfast, Lunch (14 meals per week)". */
export function getManagedMealsContent(
  mealTypeIds: readonly string[],
  isManualMealPlanCreation: boolean,
): string {
  if (isManualMealPlanCreation) return getString('generate_meal_confirmation_mmpc_meals');

  const { options } = getConfigurationForPreference('MealTypes');
  const names = mealTypeIds.map(
    (mealType) => options.find(({ id }) => id === mealType)?.text ?? '',
  );
  const count = String(DAYS_PER_WEEK * mealTypeIds.length);
  return `${names.join(', ')} ${getString('generate_meal_confirmation_meals_per_week', { count })}`;
}
