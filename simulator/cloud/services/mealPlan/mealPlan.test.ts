import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMealPlan, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import type { describeMeals } from './describeMeals';
import type { Preferences } from './Preferences';

const MAYA = 'person-maya';
const HOST = 'https://meal-plan.simulated.test/v1/mealPlan';

// The week of Friday, 13 June.
const WEEK = { startDay: '2025-06-09', endDay: '2025-06-15', today: '2025-06-13' };
const ALL_MEALS = ['BREAKFAST', 'LUNCH', 'DINNER', 'SNACK'] as const;

async function ask(method: string, path: string, body?: object) {
  const map = await Authentication.getAccessToken();
  return simulatedCloud.handle(
    new Request(`${HOST}/${path}`, { method, headers: { map }, body: JSON.stringify(body) }),
  );
}

async function generate(requestId: string, preferences: Preferences) {
  const body = { ...WEEK, requestId, preferences };
  const answer: ReturnType<typeof describeMeals> = await (
    await ask('POST', 'generate', body)
  ).json();
  return answer.mealPlanSummaries[0];
}

async function add(requestId: string, day: string, id = 'recipe-greek-salad') {
  const meal = {
    requestId,
    day,
    mealType: 'DINNER',
    servingCount: 2,
    consumable: { id },
  };
  const answer: { mealComponentId: string } = await (await ask('POST', 'components', meal)).json();
  return answer.mealComponentId;
}

const planned = () =>
  simulatedMealPlan.mealsOf(MAYA).map(({ day, mealType, id }) => [day, mealType, id] as const);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('a week is planned from today on, from what the person may eat, and without repeats', async () => {
  const summary = await generate('one', {
    EatingStyle: 'VEGAN',
    DietaryConsiderations: ['NUT_FREE'],
    DislikedIngredients: ['TOFU', 'BELL_PEPPERS'],
    MealTypes: ALL_MEALS,
  });
  const meals = summary?.mealComponentViews ?? [];
  expect(meals.map(({ canonicalDate }) => canonicalDate)).toEqual(
    ['2025-06-13', '2025-06-14', '2025-06-15'].flatMap((day) => ALL_MEALS.map(() => day)),
  );
  const ids = meals.map(({ consumable }) => consumable?.id);
  expect(new Set(ids).size).toBe(ids.length);
  for (const { consumable } of meals) {
    const recipe = simulatedProgramCatalog.contents.find(
      ({ contentId }) => contentId === consumable?.id,
    );
    expect(recipe?.traits.EATING_STYLE).toContain('VEGAN');
    expect(recipe?.traits.ALLERGENS).toContain('NUT_FREE');
    expect(JSON.stringify(consumable?.ingredients)).not.toMatch(/tofu|bell peppers/);
  }
  const {
    carbRatio = 0,
    proteinRatio = 0,
    fatRatio = 0,
  } = summary?.nutritionalMetadata?.macronutrientRatio ?? {};
  expect(carbRatio + proteinRatio + fatRatio).toBeCloseTo(1);

  const liked = { FavoriteIngredients: ['TOFU'], MealTypes: ['LUNCH'] } as const;
  const [lunch] = (await generate('two', liked))?.mealComponentViews ?? [];
  expect(lunch?.consumable?.displayName).toContain('Tofu');
  expect(await generate('three', { EatingStyle: 'VEGAN', MealTypes: [] })).toBeUndefined();
});

test('planning again leaves what was eaten and what the person planned', async () => {
  const dinners = { MealTypes: ['DINNER'] } as const;
  const own = await add('own', '2025-06-14');
  const [eaten, , replaced] = (await generate('one', dinners))?.mealComponentViews ?? [];
  await ask('PUT', 'adherence', { mealComponentId: eaten?.mealComponentId, markedAsEaten: true });

  const again = (await generate('two', { ...dinners, EatingStyle: 'VEGAN' }))?.mealComponentViews;
  const ids = again?.map(({ mealComponentId }) => mealComponentId);
  expect(ids).toHaveLength(3);
  expect(ids?.slice(0, 2)).toEqual([eaten?.mealComponentId, own]);
  expect(ids).not.toContain(replaced?.mealComponentId);
  // The request gets its first answer again, and nothing is planned anew.
  expect((await generate('one', dinners))?.mealComponentViews?.[2]).toEqual(replaced);
  expect(
    planned()
      .map(([, , id]) => id)
      .toSorted(),
  ).toEqual(ids?.toSorted());
});

test('a meal whose answer was lost is planned once, and is deleted once', async () => {
  const service = simulatedCloud.service('mealPlan');
  service.loseAnswer(1);
  await expect(add('press', '2025-06-16')).rejects.toThrow('the connection broke');
  const id = await add('press', '2025-06-16');
  expect(planned()).toEqual([['2025-06-16', 'DINNER', id]]);
  expect((await ask('DELETE', `components?mealComponentId=${id}`)).status).toBe(204);
  expect((await ask('DELETE', `components?mealComponentId=${id}`)).status).toBe(204);
  const empty = await ask('GET', 'summary?startDay=2025-06-16&endDay=2025-06-22');
  expect(await empty.json()).toEqual({ mealPlanSummaries: [] });
});
