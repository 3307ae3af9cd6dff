import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import {
  type MealPlanSummaryResponse,
  nutritionPreferencesClient,
  planThisWeek,
  type PreferenceUpdate,
} from '#nutrition/client';
import { createPersonCheck } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';

/**
 * Stores preferences and plans the week by them. Rejects when they weren't stored. If only the
 * planning has failed, this answers undefined, and the planner makes the plan when it next loads.
 */
export async function updateMenu(
  ...updates: PreferenceUpdate[]
): Promise<MealPlanSummaryResponse | undefined> {
  const ensureSamePerson = createPersonCheck();
  try {
    return await planThisWeek(...updates);
  } catch (reason) {
    ensureSamePerson();
    const stored = await nutritionPreferencesClient.getNutritionEatingPreferences();
    if (updates.some(({ type, value }) => String(stored[type]) !== String(value))) throw reason;
    Log.error(NUTRITION_ERROR_LOG_TAG, `The week wasn't planned: ${describeError(reason)}`);
    return undefined;
  }
}
