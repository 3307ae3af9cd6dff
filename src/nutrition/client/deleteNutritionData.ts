import { removeOnlyCopies } from '#platform/authentication';

import { forgetHistory } from './plan/generateHistoryClient';
import { forgetUnconfirmedMeals } from './plan/mealPlannerClient';
import { forgetPreferences } from './preferences/nutritionPreferencesClient';
import { forgetTips } from './preferences/nutritionTipClient';

/** For a deletion of all data. The memory goes last, or it would be filled again meanwhile. */
export async function deleteNutritionData(): Promise<void> {
  await removeOnlyCopies();
  for (const forget of [forgetPreferences, forgetTips, forgetHistory, forgetUnconfirmedMeals])
    forget();
}
