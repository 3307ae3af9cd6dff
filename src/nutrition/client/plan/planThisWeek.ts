import { DateTime } from 'luxon';

import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { createPersonCheck, UnreadableRecordError } from '#platform/authentication';
import { createSerialQueue, describeError, Log } from '#platform/utilities';

import { getStoredPreferencesAsFilterParams } from '../catalog/recipeFilters';
import { nutritionPreferencesClient } from '../preferences/nutritionPreferencesClient';
import type { PreferenceUpdate } from '../preferences/records';
import type { MealPlanSummaryResponse } from '../records';
import { generateHistoryClient } from './generateHistoryClient';
import { mealPlannerClient } from './mealPlannerClient';
import { suitsDiet } from './suitsDiet';

const inTurn = createSerialQueue();

/**
 * Plans the rest of this week by the stored preferences, and answers the whole week's plan.
 * Preferences that make the new plan necessary are stored on the way, either all or none.
 *
 * If it is interrupted or fails, the week stays marked as not planned. The next `isThisWeekDue`
 * then says so, and this can be called again.
 */
export function planThisWeek(...changed: PreferenceUpdate[]): Promise<MealPlanSummaryResponse> {
  const ensureSamePerson = createPersonCheck();
  const { getNutritionEatingPreferences, setPreference } = nutritionPreferencesClient;

  return inTurn(async () => {
    ensureSamePerson();
    await generateHistoryClient.clear();
    ensureSamePerson();
    if (changed.length > 0) await setPreference(...changed);
    ensureSamePerson();
    const preferences = await getNutritionEatingPreferences();
    ensureSamePerson();

    const now = DateTime.now();
    const endDate = now.endOf('week');
    const plan = await mealPlannerClient.generateMealPlan(
      now.startOf('week'),
      endDate,
      preferences,
    );
    ensureSamePerson();
    await note(now, endDate);
    return plan;
  });
}

/**
 * Stores that the week was planned. If that fails the plan still exists, and the next start makes
 * another one.
 */
async function note(now: DateTime, endDate: DateTime): Promise<void> {
  try {
    const startDate = now.startOf('day');
    await generateHistoryClient.setMostRecentGeneratedWeek({ startDate, endDate });
  } catch (error) {
    Log.error(NUTRITION_ERROR_LOG_TAG, `The planned week wasn't noted: ${describeError(error)}`);
  }
}

/**
 * What the person doesn't eat at all. This includes a strict eating style, because others are a
 * matter of taste.
 */
async function getRestrictions() {
  const diet = await getStoredPreferencesAsFilterParams();
  return diet.filter(
    ({ type, value }) => type === 'ALLERGENS' || value === 'VEGAN' || value === 'VEGETARIAN',
  );
}

/**
 * Whether another phone has made this week's menu. People may have shopped for that, but the other
 * phone needn't know what they can't eat.
 */
async function isPlannedElsewhere(): Promise<boolean> {
  const today = DateTime.now().startOf('day');
  const endDate = today.endOf('week');
  const { mealPlanSummaries = [] } = await mealPlannerClient.getMealPlanSummary(today, endDate);
  const meals = mealPlanSummaries.flatMap(({ mealComponentViews = [] }) => mealComponentViews);
  // Meals that the person chose don't count as a menu, and stay in any case.
  const chosenForThem = meals.filter(({ chosenBy }) => chosenBy === 'SERVICE');
  if (chosenForThem.length === 0) return false;
  const restrictions = await getRestrictions();
  if (!chosenForThem.every((meal) => suitsDiet(meal, restrictions))) return false;
  await note(today, endDate);
  return true;
}

/** Whether the person has an eating style and meals to plan, but no plan for this week yet. */
export async function isThisWeekDue(): Promise<boolean> {
  const { EatingStyle, MealTypes = [] } =
    await nutritionPreferencesClient.getNutritionEatingPreferences();
  if (!EatingStyle || MealTypes.length === 0) return false;
  try {
    const planned = await generateHistoryClient.getMostRecentGeneratedWeek();
    if (planned?.endDate.hasSame(DateTime.now().endOf('week'), 'day')) return false;
    // A plan that was interrupted is made anew.
    const isHalfMade = !planned && (await generateHistoryClient.getFirstPlannedDay());
    return !!isHalfMade || !(await isPlannedElsewhere());
  } catch (error) {
    // An unreadable record counts as due, because planning writes it anew.
    if (error instanceof UnreadableRecordError) return true;
    throw error;
  }
}
