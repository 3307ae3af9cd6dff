import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedMealPlan, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const MONDAY = '2025-06-16';
const thisWeek = () =>
  simulatedMealPlan
    .mealsOf(MAYA)
    .filter(({ day }) => day >= MONDAY)
    .toSorted((a, b) => a.day.localeCompare(b.day));

/**
 * Starts on a Monday. On this phone she chooses only her dinners, and the phone has planned last
 * week's.
 */
async function startMonday(
  restrictions: readonly string[] = [],
  eatingStyle: 'CLASSIC' | 'VEGAN' = 'CLASSIC',
) {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  const { mealPlannerClient, nutritionPreferencesClient, planThisWeek } =
    await import('#nutrition/client');
  const { setPreference } = nutritionPreferencesClient;
  await setPreference({ type: 'MealTypes', value: ['DINNER'] });
  await setPreference({ type: 'DietaryConsiderations', value: restrictions });
  await planThisWeek({ type: 'EatingStyle', value: eatingStyle });
  simulatedPhone.clock.set(`${MONDAY}T18:00`);
  return mealPlannerClient;
}

/** Plans the week on another phone first, with that phone's preferences. */
function planElsewhere(eatingStyle: 'CLASSIC' | 'VEGAN') {
  simulatedMealPlan.plan(MAYA, { EatingStyle: eatingStyle, MealTypes: ['DINNER'] });
  const planned = thisWeek();
  expect(planned).toHaveLength(7);
  return planned;
}

async function openMenu() {
  await openPage('MealPlanPage');
  await screen.findByText('Wednesday');
  const asked = () => simulatedCloud.service('mealPlan').requests().at(-1)?.url;
  await vi.waitFor(() => expect(asked()).toContain('/summary'));
}

/** She has already shopped for this menu, and eats out on Wednesday. */
test("a menu that another phone has made for this week stays, whatever this one's says", async () => {
  const { deleteConsumableFromPlan } = await startMonday();
  const [wednesday, ...others] = planElsewhere('VEGAN').toSorted(
    (a, b) => Number(b.day === '2025-06-18') - Number(a.day === '2025-06-18'),
  );
  await deleteConsumableFromPlan(wednesday?.id ?? '');
  await openMenu();
  expect(thisWeek()).toEqual(others);
});

test.each([
  ['FISH_FREE', ['FISH_FREE'], 'CLASSIC'],
  ['VEGAN', [], 'VEGAN'],
] as const)(
  "another phone's menu doesn't stay if it isn't %s",
  async (need, restrictions, eatingStyle) => {
    const safe = simulatedProgramCatalog.contents
      .filter(({ traits }) => traits.ALLERGENS?.includes(need))
      .map(({ contentId }) => contentId);
    const isSafe = ({ consumable }: { consumable: { id: string } }) => safe.includes(consumable.id);
    await startMonday(restrictions, eatingStyle);
    expect(planElsewhere('CLASSIC').every(isSafe)).toBe(false);
    await openMenu();
    await vi.waitFor(() => expect(thisWeek().filter(isSafe)).toHaveLength(7));
  },
);

test('who has chosen a lunch for each day gets the dinners all the same', async () => {
  const { addConsumableToPlan } = await startMonday();
  const salad = simulatedMealPlan.describe('recipe-greek-salad');
  const { DateTime } = await import('luxon');
  for (let days = 0; days < 7; days += 1) {
    await addConsumableToPlan(DateTime.fromISO(MONDAY).plus({ days }), 'LUNCH', 1, salad);
  }
  await openMenu();
  const mealsOf = (mealType: string) => thisWeek().filter((meal) => meal.mealType === mealType);
  await vi.waitFor(() => expect(mealsOf('DINNER')).toHaveLength(7));
  expect(mealsOf('LUNCH')).toHaveLength(7);
});
