import { logNutritionStandardizedEvent } from '#nutrition/base';
import type { MealComponentView, MealPlanSummaryResponse, PreferenceType } from '#nutrition/client';
import type { AnalyticsEvent } from '#platform/analytics';

import { convertPrefKeytoSnakeCase } from './convertPrefKeytoSnakeCase';
import {
  generateEndEventForUpdateEatingPreferencesWorkflow,
  generateEventForFtueQuizWorkflow,
  generateMealPlanAutomaticWorkflow,
  generateMealPlanGeneratedMealsForUserWorkflow,
  updatePreferencesGeneratedMealsForUserWorkflow,
  type WorkflowAction,
} from './workflowEvents';

function logForEach<Item>(
  items: readonly Item[] | undefined,
  createEvent: (item: Item) => AnalyticsEvent,
): void {
  items?.forEach((item) => logNutritionStandardizedEvent(createEvent(item)));
}

const mealsOf = (plan?: MealPlanSummaryResponse): readonly MealComponentView[] =>
  plan?.mealPlanSummaries?.flatMap(({ mealComponentViews = [] }) => mealComponentViews) ?? [];

/** Creates events for a preference that was changed to these values. */
export function generateAnalyticsEventsForCompletingUpdatePreferences(
  workflowInstanceId: string,
  values: readonly string[] | undefined,
  key: PreferenceType,
): void {
  const eventId = `meal_planner_update_${convertPrefKeytoSnakeCase(key)}_end_workflow`;
  logForEach(values, (value) =>
    generateEndEventForUpdateEatingPreferencesWorkflow(workflowInstanceId, eventId, key, value),
  );
}

/** Logs the plan that followed a changed preference. */
export const logCompletedEventsForUpdatePreferencesFlowMealPlans = (
  plan: MealPlanSummaryResponse | undefined,
  workflowInstanceId: string,
  key: PreferenceType,
): void =>
  logForEach(mealsOf(plan), (meal) =>
    updatePreferencesGeneratedMealsForUserWorkflow(workflowInstanceId, meal, key),
  );

/** Logs a plan that the person asked for. */
export const logCompletedEventsForGeneratedMealPlan = (
  plan: MealPlanSummaryResponse | undefined,
  workflowInstanceId: string,
): void =>
  logForEach(mealsOf(plan), (meal) =>
    generateMealPlanGeneratedMealsForUserWorkflow(workflowInstanceId, meal),
  );

/** Logs a plan that was made automatically. */
export const logCompletedEventsAutomatic = (
  plan: MealPlanSummaryResponse | undefined,
  workflowInstanceId: string,
): void =>
  logForEach(mealsOf(plan), (meal) => generateMealPlanAutomaticWorkflow(workflowInstanceId, meal));

/** Creates events for the answers to a question of the first menu. */
export const generateAnalyticsEvents = (
  answers: readonly string[] | undefined,
  workflowInstanceId: string,
  eventId: string,
  action: WorkflowAction,
  key: PreferenceType,
): void =>
  logForEach(answers, (answer) =>
    generateEventForFtueQuizWorkflow(workflowInstanceId, eventId, action, key, answer),
  );
