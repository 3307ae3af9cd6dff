import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import type { MealType } from '#nutrition/base';
import { createPersonMemory } from '#platform/authentication';

import type {
  AddedMeal,
  AddMealRequest,
  DeleteMealQuery,
  GenerateMealPlanRequest,
  MealAdherenceRequest,
  MealPlanSummaryQuery,
} from '../mealPlanService';
import type { NutritionEatingPreferences } from '../preferences/records';
import type { MealPlanConsumable, MealPlanSummaryResponse } from '../records';
import { retriableExecution } from '../requests/retriableExecution';
import { SummaryResponse } from './schemas';

const PATH = '/v1/mealPlan';

const Added: v.GenericSchema<unknown, AddedMeal> = v.object({ mealComponentId: v.string() });
const Nothing = v.null();

/**
 * The ids of additions that have not been confirmed, by day, meal and recipe. The service may have
 * done one whose answer was lost, and knows it by its id when the person presses again.
 */
const unconfirmed = createPersonMemory(() => new Map<string, string>());

/** A day that is none counts as today. */
const toDay = (date: DateTime): string => date.toISODate() ?? DateTime.now().toISODate();

function getMealPlanSummary(
  startDate: DateTime,
  endDate: DateTime,
): Promise<MealPlanSummaryResponse> {
  const query = {
    startDay: toDay(startDate),
    endDay: toDay(endDate),
  } satisfies MealPlanSummaryQuery;
  return retriableExecution(
    {
      methodName: 'getMealPlanSummary',
      requestMethod: 'GET',
      host: 'mealPlanHost',
      path: `${PATH}/summary`,
      queryParams: query,
    },
    SummaryResponse,
  );
}

async function addConsumableToPlan(
  date: DateTime,
  mealType: MealType,
  servingCount: number,
  consumable: MealPlanConsumable,
): Promise<AddedMeal> {
  const day = toDay(date);
  const key = [day, mealType, consumable.id].join();
  const ids = unconfirmed.get();
  const requestId = ids.get(key) ?? uuid();
  ids.set(key, requestId);

  const added = await retriableExecution(
    {
      methodName: 'addConsumableToPlan',
      requestMethod: 'POST',
      host: 'mealPlanHost',
      path: `${PATH}/components`,
      requestBody: { requestId, day, mealType, servingCount, consumable } satisfies AddMealRequest,
    },
    Added,
  );
  if (ids.get(key) === requestId) ids.delete(key);
  return added;
}

async function deleteConsumableFromPlan(mealComponentId: string): Promise<void> {
  await retriableExecution(
    {
      methodName: 'deleteConsumableFromPlan',
      requestMethod: 'DELETE',
      host: 'mealPlanHost',
      path: `${PATH}/components`,
      queryParams: { mealComponentId } satisfies DeleteMealQuery,
    },
    Nothing,
  );
  // It may be one of those meals, and planning it again has to plan it.
  unconfirmed.get().clear();
}

function generateMealPlan(
  startDate: DateTime,
  endDate: DateTime,
  preferences: NutritionEatingPreferences,
): Promise<MealPlanSummaryResponse> {
  return retriableExecution(
    {
      methodName: 'generateMealPlan',
      requestMethod: 'POST',
      host: 'mealPlanHost',
      path: `${PATH}/generate`,
      requestBody: {
        requestId: uuid(),
        startDay: toDay(startDate),
        endDay: toDay(endDate),
        today: toDay(DateTime.now()),
        preferences,
      } satisfies GenerateMealPlanRequest,
    },
    SummaryResponse,
  );
}

async function logMealAdherence(mealComponentId: string, markedAsEaten: boolean): Promise<void> {
  await retriableExecution(
    {
      methodName: 'logMealAdherence',
      requestMethod: 'PUT',
      host: 'mealPlanHost',
      path: `${PATH}/adherence`,
      requestBody: { mealComponentId, markedAsEaten } satisfies MealAdherenceRequest,
    },
    Nothing,
  );
}

/**
 * The meal plan of the current person. Each operation makes three attempts in ten seconds at most,
 * and rejects with one of the errors of this room.
 */
export const mealPlannerClient = {
  /** Both days belong to the range. */
  getMealPlanSummary,
  /**
   * After a failure the same call never plans the meal twice, whether the service had stored it or
   * not: so a caller just calls again.
   */
  addConsumableToPlan,
  deleteConsumableFromPlan,
  /**
   * Plans these days from today on, and answers the plan of all of them. What was eaten or planned
   * by hand stays. `planThisWeek` does it with all that belongs to it.
   */
  generateMealPlan,
  logMealAdherence,
};
