import { forgetHistory } from './plan/generateHistoryClient';
import { forgetKeptWeeks } from './plan/keptWeeks';
import { forgetUnconfirmedMeals } from './plan/mealPlannerClient';
import { forgetPreferences } from './preferences/nutritionPreferencesClient';
import { forgetTips } from './preferences/nutritionTipClient';

/**
 * Clears nutrition's memory for a deletion of all data. The shell deletes what is stored, and has
 * already begun to.
 */
export function deleteNutritionData(): void {
  forgetPreferences();
  forgetTips();
  forgetHistory();
  forgetUnconfirmedMeals();
  void forgetKeptWeeks();
}
