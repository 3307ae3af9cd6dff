import { DateTime } from 'luxon';

import { logNutritionStandardizedEvent } from '#nutrition/base';
import {
  getStoredPreferencesAsFilterParams,
  type MealPlanSummaryResponse,
  nutritionPreferencesClient,
  type PreferenceUpdate,
} from '#nutrition/client';
import {
  generateAnalyticsEventsForCompletingUpdatePreferences,
  getCompletedShoppingDayUpdateWorkflowEvent,
  getStorePreference,
  logCompletedEventsForUpdatePreferencesFlowMealPlans,
  preselectDislikes,
} from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';
import { createPersonCheck } from '#platform/authentication';
import { IcoDoneWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

import { suitsDiet } from '../../menu/suitsDiet';
import { getMealComponents, isEaten } from '../../page/week/planSummary';
import { getSelection } from '../choices/getSelection';
import { updateMenu } from './updateMenu';

/** Whoever says that they can't eat something avoids it from then on. */
async function avoidFoodsOf(restrictions: readonly string[]): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const stored = await nutritionPreferencesClient.getNutritionEatingPreferences();
  ensureSamePerson();
  const added = restrictions.filter((id) => !stored.DietaryConsiderations?.includes(id));
  const before = getSelection('DislikedIngredients', stored);
  const after = added.reduce(preselectDislikes, before);
  if (after.length > before.length) await getStorePreference('DislikedIngredients')(after);
}

/** What the service leaves on the menu, though the person no longer eats it. */
async function findUnsuitableMeals(plan: MealPlanSummaryResponse): Promise<string[]> {
  const diet = await getStoredPreferencesAsFilterParams();
  const today = DateTime.now().toISODate();
  return getMealComponents(plan)
    .filter((meal) => (meal.canonicalDate ?? today) >= today && !isEaten(meal))
    .filter((meal) => !suitsDiet(meal, diet))
    .flatMap(({ consumable }) => consumable?.displayName ?? []);
}

/** Rejects when it wasn't stored. The menu follows, unless it's only about the day for shopping. */
export async function changePreference(
  update: PreferenceUpdate,
  workflowInstanceId: string,
): Promise<void> {
  const { type, value } = update;
  if (type === 'ShoppingDay') {
    await nutritionPreferencesClient.setPreference(update);
    logNutritionStandardizedEvent(
      getCompletedShoppingDayUpdateWorkflowEvent(workflowInstanceId, type),
    );
    return;
  }

  const ensureSamePerson = createPersonCheck();
  if (type === 'DietaryConsiderations') await avoidFoodsOf(value);
  ensureSamePerson();
  const plan = await updateMenu(update);
  generateAnalyticsEventsForCompletingUpdatePreferences(workflowInstanceId, [value].flat(), type);
  if (!plan) return;
  logCompletedEventsForUpdatePreferencesFlowMealPlans(plan, workflowInstanceId, type);
  const unsuitable = await findUnsuitableMeals(plan);
  ensureSamePerson();
  toastApi.showToast({
    toastType: 'success',
    toastCategory: 'nutrition',
    toastID: 'change-preferences',
    text:
      unsuitable.length > 0
        ? getString('change_preferences_toast_unsuitable', { meals: unsuitable.join(', ') })
        : getString('change_preferences_toast'),
    icon: IcoDoneWhite,
  });
}
