import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const MONDAY = '2025-06-16';
const thisWeek = () =>
  simulatedMealPlan
    .mealsOf(MAYA)
    .filter(({ day }) => day >= MONDAY)
    .toSorted((a, b) => a.day.localeCompare(b.day));

/** On this phone she eats classic dinners. On Monday the other one plans first, by what it knows. */
async function planOnBoth(eatingStyle: 'CLASSIC' | 'VEGAN', restrictions: readonly string[]) {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  const { nutritionPreferencesClient, planThisWeek } = await import('#nutrition/client');
  const { setPreference } = nutritionPreferencesClient;
  await setPreference({ type: 'MealTypes', value: ['DINNER'] });
  await setPreference({ type: 'DietaryConsiderations', value: restrictions });
  await planThisWeek({ type: 'EatingStyle', value: 'CLASSIC' });

  simulatedPhone.clock.set(`${MONDAY}T18:00`);
  simulatedMealPlan.plan(MAYA, { EatingStyle: eatingStyle, MealTypes: ['DINNER'] });
  const planned = thisWeek();
  expect(planned).toHaveLength(7);

  await openPage('MealPlanPage');
  await screen.findByText('Wednesday');
  const asked = () => simulatedCloud.service('mealPlan').requests().at(-1)?.url;
  await vi.waitFor(() => expect(asked()).toContain('/summary'));
  return planned;
}

/** She has bought by it. */
test("a menu that another phone has made for this week stays, whatever this one's says", async () => {
  expect(await planOnBoth('VEGAN', [])).toEqual(thisWeek());
});

test("another phone's menu doesn't stay if she can't eat it", async () => {
  const isSafe = ({ consumable }: { consumable: { tags?: string[] } }) =>
    consumable.tags?.includes('FISH_FREE');
  expect((await planOnBoth('CLASSIC', ['FISH_FREE'])).every(isSafe)).toBe(false);
  await vi.waitFor(() => expect(thisWeek().filter(isSafe)).toHaveLength(7));
});
