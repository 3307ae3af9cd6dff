import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { EatingStyle, MealType } from '#nutrition/base';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { generateHistoryClient, isThisWeekDue, nutritionPreferencesClient, planThisWeek } from '..';
import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';

const service = simulatedCloud.service('mealPlan');
const { getEatingStyle, setPreference } = nutritionPreferencesClient;
const { getFirstPlannedDay, getMostRecentGeneratedWeek } = generateHistoryClient;

const beVegan = { type: 'EatingStyle', value: EatingStyle.VEGAN } as const;
const beNordic = { type: 'EatingStyle', value: EatingStyle.NORDIC } as const;

beforeEach(async () => {
  await startNutrition();
  await setPreference({ type: 'MealTypes', value: [MealType.LUNCH] });
});

test('the first menu begins today, and stays the first one', async () => {
  expect(await isThisWeekDue()).toBe(false);
  const { mealPlanSummaries } = await planThisWeek(beVegan);

  const now = DateTime.now();
  const days = mealPlanSummaries?.[0]?.mealComponentViews?.map((meal) => meal.canonicalDate);
  expect(days?.[0]).toBe(now.toISODate());
  expect(days?.at(-1)).toBe(now.endOf('week').toISODate());
  expect(await isThisWeekDue()).toBe(false);
  const planned = await getMostRecentGeneratedWeek();
  expect(planned?.startDate.toMillis()).toBe(now.startOf('day').toMillis());

  simulatedPhone.clock.set(now.plus({ weeks: 1 }).toISO());
  await planThisWeek(beNordic);
  expect(await getMostRecentGeneratedWeek()).not.toEqual(planned);
  expect(await getFirstPlannedDay()).toEqual(planned?.startDate);
});

test('a new style without a plan is made up for at the next opening', async () => {
  await planThisWeek(beVegan);
  service.refuse(400);
  await expect(planThisWeek(beNordic)).rejects.toBeDefined();
  service.recover();

  expect(await getEatingStyle()).toBe('NORDIC');
  expect(await isThisWeekDue()).toBe(true);
  await planThisWeek();
  expect(await isThisWeekDue()).toBe(false);
});

test('who plans by hand is due nothing', async () => {
  await setPreference({ type: 'MealTypes', value: [] });
  await setPreference(beVegan);
  expect(await isThisWeekDue()).toBe(false);
});

test('the week is the same one after a journey', async () => {
  await planThisWeek(beVegan);
  simulatedPhone.clock.setTimeZone('America/New_York');
  expect(await isThisWeekDue()).toBe(false);
});

test('nothing is planned for the one who comes after Maya', async () => {
  const planning = Promise.allSettled([planThisWeek(beVegan)]);
  await Authentication.setCurrentPersonId(THEO);
  expect(await planning).toMatchObject([{ status: 'rejected' }]);
  expect([THEO, MAYA].flatMap(simulatedMealPlan.mealsOf)).toEqual([]);
  await expect(getEatingStyle()).rejects.toBeDefined();
});

test('a note that can’t be read is written anew', async () => {
  await planThisWeek(beVegan);
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  const { storage } = simulatedPhone;
  const note = Object.keys(storage.entries()).find((key) => key.includes('GenerateHistory'));
  storage.set(note ?? '', '{');

  expect(await isThisWeekDue()).toBe(true);
  await planThisWeek();
  expect(await isThisWeekDue()).toBe(false);
});

test('stopped at any step, whoever has an eating style has a menu after the next opening', async () => {
  async function start() {
    const client = await launch(() => import('..'));
    const mealTypes = { type: 'MealTypes', value: [MealType.LUNCH] } as const;
    await client.nutritionPreferencesClient.setPreference(mealTypes);
    return client;
  }

  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ signedIn: true }),
    start,
    run: (client) => client.planThisWeek(beVegan),
    async check(client) {
      if (await client.isThisWeekDue()) await client.planThisWeek();
      const hasMenu = simulatedMealPlan.mealsOf(MAYA).length > 0;
      expect(await client.getFtueStatus()).toBe(hasMenu);
    },
  });
});
