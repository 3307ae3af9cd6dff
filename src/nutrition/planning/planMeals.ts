/*
 * Plans a recipe for each chosen type of meal on one day and reports which ones failed. planMeals
 * notes whether the phone is offline, then times planEach, which loads the recipe's data once and
 * makes one call to the client for each meal. Failures come back as values, so one failed meal
 * doesn't hide that another was planned. The answer is undefined if all went well.
 */
import type { DateTime } from 'luxon';

import {
  logNutritionAnalyticsEvent,
  type MealType,
  NUTRITION_ERROR_LOG_TAG,
} from '#nutrition/base';
import {
  MapTokenError,
  type MealPlanConsumable,
  mealPlannerClient,
  UnhandledBadRequest,
} from '#nutrition/client';
import { getNutritionAddToMealPlanIndividualAddTapEvent } from '#nutrition/parts';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { describeError, isKnownToBeOffline, Log } from '#platform/utilities';
import { commonStrings } from '#ui/strings';

import { describeRecipe, UnknownRecipeError } from './describeRecipe';
import { nutritionDomainMetricsRecorder } from './metrics';

const SERVINGS = 1;

interface Failure {
  mealType: MealType;
  reason: unknown;
}

interface Choice {
  consumable: MealPlanConsumable;
  day: DateTime;
  mealTypes: readonly MealType[];
  /** The id of the page that shows the recipe. */
  pageId: string;
}

async function planEach({ consumable, day, mealTypes, pageId }: Choice): Promise<Failure[]> {
  let recipe: MealPlanConsumable;
  try {
    recipe = await describeRecipe(consumable);
  } catch (reason) {
    Log.error(NUTRITION_ERROR_LOG_TAG, `No meal was planned: ${describeError(reason)}`);
    // Without the recipe's data no meal is sent, so all of them fail for the same reason.
    return mealTypes.map((mealType) => ({ mealType, reason }));
  }

  // The calls run side by side. A failed call is caught within its own callback, because a
  // rejection would make Promise.all drop the results of the others.
  const failures = await Promise.all(
    mealTypes.map(async (mealType): Promise<Failure[]> => {
      try {
        await mealPlannerClient.addConsumableToPlan(day, mealType, SERVINGS, recipe);
      } catch (reason) {
        Log.error(NUTRITION_ERROR_LOG_TAG, `A meal wasn't planned: ${describeError(reason)}`);
        return [{ mealType, reason }];
      }
      // Reached only once the meal is planned, so a failed one sends no event.
      logNutritionAnalyticsEvent(
        getNutritionAddToMealPlanIndividualAddTapEvent(
          pageId,
          consumable.id,
          mealType,
          day.toISODate() ?? undefined,
        ),
      );
      return [];
    }),
  );
  // Each meal gave an empty list or a list of one, so this leaves the failures in the order of
  // mealTypes.
  return failures.flat();
}

/** Whether the service has refused the meal. After any other failure, it may have planned it. */
const isRefused = ({ reason }: Failure) =>
  reason instanceof UnknownRecipeError ||
  reason instanceof UnhandledBadRequest ||
  reason instanceof MapTokenError;

function explain(failures: readonly Failure[], asked: number): NutritionStringKey {
  // A single failure that isn't a refusal decides the message, because that meal may be on the
  // menu after all.
  if (!failures.every(isRefused)) return 'add_to_meal_plan_unconfirmed';
  // One refused meal out of two means "some"; two out of two means that nothing was planned.
  return failures.length < asked ? 'add_to_meal_plan_failed_some' : 'add_to_meal_plan_failed';
}

/** Plans the recipe for each of the meals. Answers those that failed, with a message. */
export async function planMeals(choice: Choice) {
  const { startLatencyTimer, stopTimerAndRecordForegroundOnlyLatency, timedFunctionAsync } =
    nutritionDomainMetricsRecorder;
  const { length } = choice.mealTypes;
  // This has to be read now, because the network may go after the service has received the meal.
  const wasOffline = await isKnownToBeOffline();
  const method = length > 1 ? 'NutritionAddToMealPlanBulk' : 'NutritionAddToMealPlanIndividual';

  startLatencyTimer(method);
  const failures = await timedFunctionAsync(method, false)(planEach)(choice);
  if (failures.length === 0) {
    stopTimerAndRecordForegroundOnlyLatency(method);
    return undefined;
  }
  return {
    missing: failures.map(({ mealType }) => mealType),
    error: failures[0]?.reason,
    message: wasOffline
      ? commonStrings.getString('failure_offline')
      : getString(explain(failures, length)),
  };
}
