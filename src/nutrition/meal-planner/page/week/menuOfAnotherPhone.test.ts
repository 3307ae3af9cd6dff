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
    .map(({ day, consumable }) => `${day} ${consumable.id}`)
    .toSorted();

/** On the old phone she ate everything. She has bought by the new phone's menu since. */
test("a menu that another phone has made for this week stays, whatever this one's says", async () => {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  const { nutritionPreferencesClient, planThisWeek } = await import('#nutrition/client');
  await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: ['DINNER'] });
  await planThisWeek({ type: 'EatingStyle', value: 'CLASSIC' });

  simulatedPhone.clock.set(`${MONDAY}T18:00`);
  simulatedMealPlan.plan(MAYA, { EatingStyle: 'VEGAN', MealTypes: ['DINNER'] });
  const planned = thisWeek();
  expect(planned).toHaveLength(7);

  await openPage('MealPlanPage');
  await screen.findByText('Wednesday');
  const asked = () => simulatedCloud.service('mealPlan').requests().at(-1)?.url;
  await vi.waitFor(() => expect(asked()).toContain('/summary'));
  expect(thisWeek()).toEqual(planned);
});
