import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import type { MealType } from '#nutrition/base';
import { AnswerDroppedError } from '#platform/authentication';
import { createLogger, describeError, ifReadable } from '#platform/utilities';

import { createPersonStore } from '../createPersonStore';
import type {
  AddedMeal,
  AddMealRequest,
  DeleteMealQuery,
  GenerateMealPlanRequest,
  MealAdherenceRequest,
  MealPlanSummaryQuery,
} from '../mealPlanService';
import type { NutritionEatingPreferences } from '../preferences/records';
import type { MealChooser, MealPlanConsumable, MealPlanSummaryResponse } from '../records';
import { retriableExecution } from '../requests/retriableExecution';
import { SummaryResponse } from './schemas';

const log = createLogger('MealPlannerClient');

const PATH = '/v1/mealPlan';

const Added: v.GenericSchema<unknown, AddedMeal> = v.fallback(
  v.object({ mealComponentId: ifReadable(v.string()) }),
  {},
);

/** The day as a text. An invalid date counts as today. */
const toDay = (date: DateTime): string => date.toISODate() ?? DateTime.now().toISODate();

/**
 * The ids of additions that weren't confirmed, by day, meal and recipe. After a lost answer, the
 * service may have added the meal. It recognizes the id when the person tries again, even after a
 * restart.
 */
const unconfirmed = createPersonStore(
  'nutritionUnconfirmedMeals',
  v.record(v.string(), v.string()),
);

async function chooseRequestId(key: string): Promise<string> {
  let requestId = uuid();
  const today = toDay(DateTime.now());
  try {
    await unconfirmed.change((ids) => {
      requestId = ids?.[key] ?? requestId;
      const ofComingDays = Object.entries(ids ?? {}).filter(([other]) => other >= today);
      return { ...Object.fromEntries(ofComingDays), [key]: requestId };
    });
  } catch (error) {
    if (error instanceof AnswerDroppedError) throw error;
    // Without the stored id, the meal is only doubled if the answer is lost too and the person
    // tries again.
    log.warn(`A meal is planned without a note of it: ${describeError(error)}`);
  }
  return requestId;
}

/**
 * Removes ids of confirmed additions. A failure here doesn't matter, because the service has
 * already answered.
 */
async function confirm(isStillOpen: (key: string) => boolean): Promise<void> {
  try {
    await unconfirmed.change((ids) =>
      Object.fromEntries(Object.entries(ids ?? {}).filter(([key]) => isStillOpen(key))),
    );
  } catch (error) {
    log.warn(`A planned meal still counts as unconfirmed: ${describeError(error)}`);
  }
}

/** Clears the memory after a deletion of data. */
export const forgetUnconfirmedMeals = unconfirmed.forget;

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
  chosenBy: MealChooser = 'PERSON',
): Promise<AddedMeal> {
  const day = toDay(date);
  const key = [day, mealType, consumable.id].join();
  const requestId = await chooseRequestId(key);

  const added = await retriableExecution(
    {
      methodName: 'addConsumableToPlan',
      requestMethod: 'POST',
      host: 'mealPlanHost',
      path: `${PATH}/components`,
      requestBody: {
        requestId,
        day,
        mealType,
        servingCount,
        consumable,
        chosenBy,
      } satisfies AddMealRequest,
    },
    Added,
  );
  await confirm((one) => one !== key);
  return added;
}

async function deleteConsumableFromPlan(mealComponentId: string): Promise<void> {
  await retriableExecution({
    methodName: 'deleteConsumableFromPlan',
    requestMethod: 'DELETE',
    host: 'mealPlanHost',
    path: `${PATH}/components`,
    queryParams: { mealComponentId } satisfies DeleteMealQuery,
  });
  // The deleted meal may be one of the unconfirmed, and adding it again must not repeat the first
  // answer.
  await confirm(() => false);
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

const logMealAdherence = (mealComponentId: string, markedAsEaten: boolean): Promise<void> =>
  retriableExecution({
    methodName: 'logMealAdherence',
    requestMethod: 'PUT',
    host: 'mealPlanHost',
    path: `${PATH}/adherence`,
    requestBody: { mealComponentId, markedAsEaten } satisfies MealAdherenceRequest,
  });

/**
 * The meal plan of the current person. Each operation makes three attempts in half a minute at
 * most, and rejects with one of the errors of this room.
 */
export const mealPlannerClient = {
  /** Gets the plan for a range of days, including both limits. */
  getMealPlanSummary,
  /**
   * Adds a recipe to the plan. After a failure, callers can simply repeat the call: the meal is
   * never planned twice.
   */
  addConsumableToPlan,
  deleteConsumableFromPlan,
  /**
   * Plans these days from today on, and answers their whole plan. Meals that were eaten or planned
   * by hand stay. Use `planThisWeek` for everything else that belongs to a new plan.
   */
  generateMealPlan,
  logMealAdherence,
};
