import { expect, test } from 'vitest';

import type { MealComponentView } from '#nutrition/client';
import { simulatedPhone } from '#simulator/phone';

import { convertPrefKeytoSnakeCase } from './convertPrefKeytoSnakeCase';
import {
  generateAnalyticsEvents,
  generateAnalyticsEventsForCompletingUpdatePreferences,
  logCompletedEventsAutomatic,
  logCompletedEventsForUpdatePreferencesFlowMealPlans,
} from './logWorkflows';
import {
  generateStartEventForUpdateEatingPreferencesWorkflow,
  getCompletedShoppingDayUpdateWorkflowEvent,
} from './workflowEvents';

const logged = () =>
  simulatedPhone.analytics.events('WORKFLOW').map(({ attributes }) => attributes);

const common = { workflowInstanceId: 'one', pageId: 'MealPlannerPage', workflowIdType: 'SYSTEM' };

test.each([
  ['ShoppingDay', 'shopping_day'],
  ['aBCd', 'a_b_cd'],
])('%s is %s', (key, snakeCase) => {
  expect(convertPrefKeytoSnakeCase(key)).toBe(snakeCase);
});

test('a changed preference is told value by value, in order', async () => {
  generateAnalyticsEventsForCompletingUpdatePreferences('one', undefined, 'MealTypes');
  generateAnalyticsEventsForCompletingUpdatePreferences(
    'one',
    ['EGGS', 'PEANUTS'],
    'DislikedIngredients',
  );
  const event = {
    ...common,
    eventId: 'meal_planner_update_disliked_ingredients_end_workflow',
    workflowName: 'UpdatePreferencesDislikedIngredients',
    action: 'END',
    contentId: '',
    objectId: 'DislikedIngredients',
    slotName: '',
  };
  await expect
    .poll(logged)
    .toEqual([
      expect.objectContaining({ ...event, objectValue: 'EGGS' }),
      expect.objectContaining({ ...event, objectValue: 'PEANUTS' }),
    ]);
});

test('a plan is told meal by meal, and what is not known of a meal as ""', async () => {
  const meal = (id: string): MealComponentView => ({
    mealComponentId: id,
    canonicalDate: '2025-06-13',
    mealType: 'LUNCH',
    consumable: { id },
  });
  const plan = {
    mealPlanSummaries: [
      { mealComponentViews: [meal('a'), { mealComponentId: 'b' }] },
      {},
      { mealComponentViews: [meal('c')] },
    ],
  };
  logCompletedEventsForUpdatePreferencesFlowMealPlans(plan, 'one', 'MealTypes');
  const known = { objectLocation: 'LUNCH', slotName: '2025-06-13' };
  await expect.poll(logged).toMatchObject([
    { ...common, contentId: 'a', ...known, workflowName: 'UpdatePreferencesMealTypes' },
    { contentId: '', objectLocation: '', slotName: '' },
    { contentId: 'c', ...known },
  ]);

  logCompletedEventsAutomatic(plan, 'two');
  logCompletedEventsAutomatic(undefined, 'two');
  await expect.poll(() => logged().length).toBe(6);
});

test('only what belongs to a meal has a location', () => {
  const start = generateStartEventForUpdateEatingPreferencesWorkflow('one', 'start', 'MealTypes');
  expect(start).toMatchObject({
    attributes: { action: 'INITIATE', eventId: 'start' },
    metrics: {},
  });
  expect(start.attributes).not.toHaveProperty('objectLocation');
  expect(getCompletedShoppingDayUpdateWorkflowEvent('one', 'ShoppingDay').attributes).toMatchObject(
    { workflowName: 'UpdatePreferencesShoppingDay', objectLocation: '' },
  );
});

test('the answers to a question of the first menu name their question', async () => {
  generateAnalyticsEvents(['THAI', 'NORDIC'], 'one', 'answered', 'END', 'PreferredCuisines');
  await expect
    .poll(logged)
    .toMatchObject([
      { ...common, eventId: 'answered', objectId: 'PreferredCuisines', objectValue: 'THAI' },
      { objectValue: 'NORDIC' },
    ]);
});
