import { forgetHistory } from './plan/generateHistoryClient';
import { forgetUnconfirmedMeals } from './plan/mealPlannerClient';
import { forgetPreferences } from './preferences/nutritionPreferencesClient';
import { forgetTips } from './preferences/nutritionTipClient';

/** For a deletion of all data. The shell deletes what is stored, and has begun to by now. */
export function deleteNutritionData(): void {
  for (const forget of [forgetPreferences, forgetTips, forgetHistory, forgetUnconfirmedMeals])
    forget();
}
