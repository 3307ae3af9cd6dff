import type { MealType } from '#nutrition/base';

import type { NutritionEatingPreferences } from './preferences/records';
import type { MealChooser, MealPlanConsumable } from './records';

// The agreed interface between the application and the meal plan service. Days are written
// "2026-12-31". Each request has the person's token. The service makes a request's changes before
// it answers.

/** `GET /v1/mealPlan/summary`, with these as query parameters. It answers a `MealPlanSummaryResponse`. */
export interface MealPlanSummaryQuery {
  startDay: string;
  /** The last day of the range, which is included. */
  endDay: string;
}

/**
 * A write that can be repeated. If the service knows its request id, it does nothing, and gives its
 * first answer again.
 */
interface RepeatableWrite {
  requestId: string;
}

/** `POST /v1/mealPlan/components`. It answers an `AddedMeal`. */
export interface AddMealRequest extends RepeatableWrite {
  day: string;
  mealType: MealType;
  servingCount: number;
  /**
   * The recipe, which the plan stores as it is and shows later. Only its `tags` are added by the
   * service, to each meal in an answer, because callers don't know whom the recipe suits.
   */
  consumable: MealPlanConsumable;
  /**
   * Who chose the meal. By default it's the person. "SERVICE" is for a meal of the service that was
   * deleted and is put back.
   */
  chosenBy?: MealChooser;
}

export interface AddedMeal {
  /** The id of the new meal, which the service may omit. */
  mealComponentId?: string;
}

/**
 * `DELETE /v1/mealPlan/components`, with this as a query parameter. It answers 204, even if the
 * meal is already gone, so it needs no request id.
 */
export interface DeleteMealQuery {
  mealComponentId: string;
}

/** `PUT /v1/mealPlan/adherence`. It answers 204, or 404 for an unknown meal. */
export interface MealAdherenceRequest {
  mealComponentId: string;
  markedAsEaten: boolean;
}

/**
 * `POST /v1/mealPlan/generate`. It answers a `MealPlanSummaryResponse` with the plan of these days.
 *
 * It plans the meals of these days that the preferences name. Those that it chose itself before are
 * replaced, from today on; what was eaten and what the person planned stays.
 */
export interface GenerateMealPlanRequest extends RepeatableWrite {
  startDay: string;
  endDay: string;
  /** The present day on the phone. */
  today: string;
  preferences: NutritionEatingPreferences;
}
