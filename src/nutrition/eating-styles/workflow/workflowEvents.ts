import type { MealComponentView, PreferenceType } from '#nutrition/client';
import type { AnalyticsAttributes, AnalyticsEvent } from '#platform/analytics';

export type WorkflowAction = 'INITIATE' | 'END';

interface Step {
  eventId: string;
  workflowName: string;
  /** The id that all events of one workflow share. */
  workflowInstanceId: string;
  action: WorkflowAction;
}

const createWorkflowEvent = (step: Step, attributes?: AnalyticsAttributes): AnalyticsEvent => ({
  name: 'WORKFLOW',
  attributes: {
    ...step,
    pageId: 'MealPlannerPage',
    workflowIdType: 'SYSTEM',
    contentId: '',
    objectId: '',
    objectValue: '',
    slotName: '',
    ...attributes,
  },
  metrics: {},
});

/** The attributes of a meal. Unknown ones are "". */
const describeMeal = ({ consumable, mealType, canonicalDate }: MealComponentView) => ({
  contentId: consumable?.id ?? '',
  objectLocation: mealType ?? '',
  slotName: canonicalDate ?? '',
});

const nameOfUpdate = (key: PreferenceType) => `UpdatePreferences${key}`;

// Events for a changed preference:

export const generateStartEventForUpdateEatingPreferencesWorkflow = (
  workflowInstanceId: string,
  eventId: string,
  key: PreferenceType,
): AnalyticsEvent =>
  createWorkflowEvent({
    eventId,
    workflowName: nameOfUpdate(key),
    workflowInstanceId,
    action: 'INITIATE',
  });

/** An event for one chosen value. */
export const generateEndEventForUpdateEatingPreferencesWorkflow = (
  workflowInstanceId: string,
  eventId: string,
  key: PreferenceType,
  value: string,
): AnalyticsEvent =>
  createWorkflowEvent(
    { eventId, workflowName: nameOfUpdate(key), workflowInstanceId, action: 'END' },
    { objectId: key, objectValue: value },
  );

/** An event for one meal of the plan that followed a changed preference. */
export const updatePreferencesGeneratedMealsForUserWorkflow = (
  workflowInstanceId: string,
  meal: MealComponentView,
  key: PreferenceType,
): AnalyticsEvent =>
  createWorkflowEvent(
    {
      eventId: 'meal_planner_generate_meal_plan_updated_preferences',
      workflowName: nameOfUpdate(key),
      workflowInstanceId,
      action: 'END',
    },
    describeMeal(meal),
  );

/** An event for a new shopping day, after which no plan follows. */
export const getCompletedShoppingDayUpdateWorkflowEvent = (
  workflowInstanceId: string,
  key: PreferenceType,
): AnalyticsEvent =>
  createWorkflowEvent(
    {
      eventId: 'meal_planner_update_shopping_list_end_workflow',
      workflowName: nameOfUpdate(key),
      workflowInstanceId,
      action: 'END',
    },
    { objectLocation: '' },
  );

// Events for a planned week:

const createPlannedMealEvent =
  (eventId: string, workflowName: string) =>
  (workflowInstanceId: string, meal: MealComponentView): AnalyticsEvent =>
    createWorkflowEvent(
      { eventId, workflowName, workflowInstanceId, action: 'END' },
      describeMeal(meal),
    );

/** Events for a plan that the person asked for. */
export const generateMealPlanGeneratedMealsForUserWorkflow = createPlannedMealEvent(
  'meal_planner_generate_meal_plan_for_user',
  'GenerateMealPlan',
);

/** Events for an automatic plan, because a new week has begun. */
export const generateMealPlanAutomaticWorkflow = createPlannedMealEvent(
  'meal_planner_generate_meal_plan_automatic',
  'GenerateMealPlanAutomatic',
);

/** An event for one answer to a question of the first menu. */
export const generateEventForFtueQuizWorkflow = (
  workflowInstanceId: string,
  eventId: string,
  action: WorkflowAction,
  key: PreferenceType,
  value: string,
): AnalyticsEvent =>
  createWorkflowEvent(
    { eventId, workflowName: 'FtuePreferenceQuiz', workflowInstanceId, action },
    { objectId: key, objectValue: value },
  );
