import { DateTime } from 'luxon';

import { logNutritionStandardizedEvent } from '#nutrition/base';
import {
  getStoredPreferencesAsFilterParams,
  type MealPlanSummaryResponse,
  nutritionPreferencesClient,
  type PreferenceUpdate,
  suitsDiet,
} from '#nutrition/client';
import {
  followRestrictions,
  generateAnalyticsEventsForCompletingUpdatePreferences,
  getCompletedShoppingDayUpdateWorkflowEvent,
  getPreferenceUpdate,
  logCompletedEventsForUpdatePreferencesFlowMealPlans,
} from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';
import { createPersonCheck } from '#platform/authentication';
import { IcoDoneWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

import { getMealComponents, isEaten } from '../../page/week/planSummary';
import { getSelection } from '../choices/getSelection';
import { foodsOfRestrictions } from './foodsOfRestrictions';
import { updateMenu } from './updateMenu';

/** Adds the foods to avoid, which change with what the person can't eat. */
async function withFoodsToAvoid(update: PreferenceUpdate): Promise<PreferenceUpdate[]> {
  const { type, value } = update;
  if (type !== 'DietaryConsiderations' && type !== 'DislikedIngredients') return [update];
  const stored = await nutritionPreferencesClient.getNutritionEatingPreferences();
  const dislikes = getSelection('DislikedIngredients', stored);
  const brought = (await foodsOfRestrictions.read()) ?? [];
  if (type === 'DislikedIngredients') {
    // Foods that are newly avoided are the person's own choice.
    await foodsOfRestrictions.write(brought.filter((food) => dislikes.includes(food)));
    return [update];
  }

  const next = followRestrictions(
    { DislikedIngredients: dislikes, foodsOfRestrictions: brought },
    stored.DietaryConsiderations ?? [],
    value,
  );
  await foodsOfRestrictions.write(next.foodsOfRestrictions);
  const foods = next.DislikedIngredients;
  const foodsToAvoid = foods.length > 0 && getPreferenceUpdate('DislikedIngredients', foods);
  return foodsToAvoid ? [update, foodsToAvoid] : [update];
}

/** Meals that the service leaves on the menu, though the person can't eat them any more. */
async function findUnsuitableMeals(plan: MealPlanSummaryResponse): Promise<string[]> {
  const diet = await getStoredPreferencesAsFilterParams();
  const today = DateTime.now().toISODate();
  return getMealComponents(plan)
    .filter((meal) => (meal.canonicalDate ?? today) >= today && !isEaten(meal))
    .filter((meal) => !suitsDiet(meal, diet))
    .flatMap(({ consumable }) => consumable?.displayName ?? []);
}

/**
 * Changes a preference, and the menu with it, unless it's the shopping day. Rejects when it wasn't
 * stored.
 */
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
  const updates = await withFoodsToAvoid(update).finally(ensureSamePerson);
  const plan = await updateMenu(...updates);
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
