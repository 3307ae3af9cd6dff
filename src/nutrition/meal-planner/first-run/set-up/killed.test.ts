import { expect, test } from 'vitest';

import { simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { MAYA } from '../../../nutrition.fixtures';

test('stopped at any step, the first run begins again, or there is a menu by all answers', async () => {
  const menus = new Set<boolean>();

  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ signedIn: true }),
    start: () =>
      launch(async () => ({
        ...(await import('./createFirstMenu')),
        ...(await import('./firstMenu')),
        ...(await import('#nutrition/client')),
      })),
    run: ({ createFirstMenu, INTRODUCTION }) =>
      createFirstMenu({
        ...INTRODUCTION,
        questions: ['MealTypes', 'DietaryConsiderations'],
        answers: { MealTypes: ['LUNCH'], DietaryConsiderations: ['NUT_FREE'] },
      }),
    async check({ getFtueStatus, isThisWeekDue, nutritionPreferencesClient, planThisWeek }) {
      if (await isThisWeekDue()) await planThisWeek();
      const hasMenu = await getFtueStatus();
      menus.add(hasMenu);
      expect(simulatedMealPlan.mealsOf(MAYA)).toHaveLength(hasMenu ? 3 : 0);
      const { DietaryConsiderations } =
        await nutritionPreferencesClient.getNutritionEatingPreferences();
      expect(hasMenu && !DietaryConsiderations?.includes('NUT_FREE')).toBe(false);
    },
  });
  expect(menus.size).toBe(2);
});
