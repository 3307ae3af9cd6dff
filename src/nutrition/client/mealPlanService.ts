import type { MealType } from '#nutrition/base';

import type { NutritionEatingPreferences } from './preferences/records';
import type { MealChooser, MealPlanConsumable } from './records';

// What the application and the meal plan service have agreed on. Days are written "2026-12-31".
// Each request carries the person's token. What a request changes is changed before it's answered.

/** `GET /v1/mealPlan/summary`, with these as query parameters. It answers a `MealPlanSummaryResponse`. */
export interface MealPlanSummaryQuery {
  startDay: string;
  /** The last day, not the one after it. */
  endDay: string;
}

/** With a request id that the service knows it does nothing, and gives its first answer again. */
interface RepeatableWrite {
  requestId: string;
}

/** `POST /v1/mealPlan/components`. It answers an `AddedMeal`. */
export interface AddMealRequest extends RepeatableWrite {
  day: string;
  mealType: MealType;
  servingCount: number;
  /**
   * The plan keeps it as it is, and later shows the meal from that. Only the `tags` it adds itself, to
   * each meal that it answers: who plans a recipe doesn't know whom it suits.
   */
  consumable: MealPlanConsumable;
  /** The person, if it isn't said. "SERVICE" for one of its own that was deleted and is put back. */
  chosenBy?: MealChooser;
}

export interface AddedMeal {
  /** The service needn't say it. */
  mealComponentId?: string;
}

/**
 * `DELETE /v1/mealPlan/components`, with this as query parameter. 204, also for a meal that is no
 * longer there: so it needs no request id.
 */
export interface DeleteMealQuery {
  mealComponentId: string;
}

/** `PUT /v1/mealPlan/adherence`. 204, and 404 for a meal that isn't there. */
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
  /** Today on the phone. */
  today: string;
  preferences: NutritionEatingPreferences;
}
