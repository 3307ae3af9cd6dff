import { v4 as uuid } from 'uuid';

import { FeatureDiscovery } from '#feature-discovery';
import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import {
  convertPrefKeytoSnakeCase,
  generateAnalyticsEvents,
  getStorePreference,
  logCompletedEventsForGeneratedMealPlan,
} from '#nutrition/eating-styles';
import { GENERATE_MEAL_PLAN_WAITING_TIME_IN_MILLISECONDS } from '#nutrition/parts';
import { createPersonCheck } from '#platform/authentication';
import { describeError, Log, sleep } from '#platform/utilities';

import { foodsOfRestrictions } from '../../preferences/changes/foodsOfRestrictions';
import { updateMenu } from '../../preferences/changes/updateMenu';
import { type FirstMenu, getChoices } from './firstMenu';

/**
 * Stores the choices, and plans the week by them. The eating style is stored last, because it ends
 * the first run. Until then this rejects on a failure, and everything can be confirmed again.
 */
export async function createFirstMenu(menu: FirstMenu): Promise<void> {
  const workflowInstanceId = uuid();
  const choices = getChoices(menu);
  const ensureSamePerson = createPersonCheck();
  const isShownLongEnough = sleep(GENERATE_MEAL_PLAN_WAITING_TIME_IN_MILLISECONDS);

  await foodsOfRestrictions.write(menu.answers.foodsOfRestrictions ?? []).finally(ensureSamePerson);
  for (const [question, selection] of choices) {
    await getStorePreference(question)(selection);
    ensureSamePerson();
  }
  const plan = await updateMenu({ type: 'EatingStyle', value: menu.eatingStyle });

  for (const [question, selection] of choices) {
    const eventId = `ftue_preference_quiz_${convertPrefKeytoSnakeCase(question)}_end_workflow`;
    generateAnalyticsEvents(selection, workflowInstanceId, eventId, 'END', question);
  }
  logCompletedEventsForGeneratedMealPlan(plan, workflowInstanceId);
  await FeatureDiscovery.deleteNewYearNewYouNotificationOnFtueCompletion().catch((error: unknown) =>
    Log.error(NUTRITION_ERROR_LOG_TAG, `A notice is out of date: ${describeError(error)}`),
  );
  await isShownLongEnough;
}
