import { forgetHistory } from './plan/generateHistoryClient';
import { forgetKeptWeeks } from './plan/keptWeeks';
import { forgetUnconfirmedMeals } from './plan/mealPlannerClient';
import { forgetPreferences } from './preferences/nutritionPreferencesClient';
import { forgetTips } from './preferences/nutritionTipClient';

/** For a deletion of all data. The shell deletes what is stored, and has begun to by now. */
export function deleteNutritionData(): void {
  forgetPreferences();
  forgetTips();
  forgetHistory();
  forgetUnconfirmedMeals();
  void forgetKeptWeeks();
}
