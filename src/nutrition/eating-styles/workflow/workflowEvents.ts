import type { MealComponentView, PreferenceType } from '#nutrition/client';
import type { AnalyticsAttributes, AnalyticsEvent } from '#platform/analytics';

export type WorkflowAction = 'INITIATE' | 'END';

interface Step {
  eventId: string;
  workflowName: string;
  /** The events of one journey share it. */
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

/** What isn't known of a meal is told as "". */
const describeMeal = ({ consumable, mealType, canonicalDate }: MealComponentView) => ({
  contentId: consumable?.id ?? '',
  objectLocation: mealType ?? '',
  slotName: canonicalDate ?? '',
});

const nameOfUpdate = (key: PreferenceType) => `UpdatePreferences${key}`;

// A preference is changed.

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

/** For one value that was chosen. */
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

/** For one meal of the plan that followed. */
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

/** No plan follows a new shopping day. */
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

// A week is planned.

const createPlannedMealEvent =
  (eventId: string, workflowName: string) =>
  (workflowInstanceId: string, meal: MealComponentView): AnalyticsEvent =>
    createWorkflowEvent(
      { eventId, workflowName, workflowInstanceId, action: 'END' },
      describeMeal(meal),
    );

/** The person asked for the plan. */
export const generateMealPlanGeneratedMealsForUserWorkflow = createPlannedMealEvent(
  'meal_planner_generate_meal_plan_for_user',
  'GenerateMealPlan',
);

/** Nobody asked: a new week began. */
export const generateMealPlanAutomaticWorkflow = createPlannedMealEvent(
  'meal_planner_generate_meal_plan_automatic',
  'GenerateMealPlanAutomatic',
);

/** For one answer to a question of the first menu. */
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
