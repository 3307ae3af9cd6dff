/*
 * Drives the meal planner page through its buttons, and checks the result in the simulated cloud's
 * meal plan and in the rows and toasts on the screen. Each test starts from a reset phone with a
 * fixed clock, stored preferences and a fresh plan, and only then opens the page.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

/**
 * Buttons that are marked as busy don't match, so a press waits until the button is ready again.
 */
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name, busy: false }));

/**
 * The plan is read anew with each call, so a list that was taken earlier can be compared with the
 * current one.
 */
const meals = () => simulatedMealPlan.mealsOf('person-maya').map(({ consumable }) => consumable);
const names = () => meals().map(({ displayName = '' }) => displayName);

/** Changes one row of the planner, and waits until it shows the new value. */
async function choose(row: string, name: string) {
  await press(new RegExp(`^${row}`));
  fireEvent.click(await screen.findByRole('checkbox', { name }));
  await press('Done');
  await press('Change');
  // The row's accessible name starts with its label and ends with its value, so a match means that
  // the change has arrived.
  await screen.findByRole('button', { name: new RegExp(`^${row}.*${name}$`) });
}

/** Maya eats classic lunches and dinners, and avoids nothing. */
beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedPhone.clock.set('2025-06-09T07:00');
  await startOnEmptyHome();
  // An import at the top of the file would run the client's module before the phone is reset and
  // its clock is set.
  const { nutritionPreferencesClient, planThisWeek } = await import('#nutrition/client');
  const { setPreference } = nutritionPreferencesClient;
  await setPreference({ type: 'MealTypes', value: ['LUNCH', 'DINNER'] });
  await setPreference({ type: 'DislikedIngredients', value: [] });
  await planThisWeek({ type: 'EatingStyle', value: 'CLASSIC' });
  await openPage('MealPlanPage');
});

test('who eats no fish for a while gets no shrimp either, and then eats as before', async () => {
  const before = names();
  // Without shrimp in the first plan, the check after the change would prove nothing.
  expect(JSON.stringify(meals())).toContain('shrimp');
  await choose('Allergies', 'No fish');
  expect(JSON.stringify(meals())).not.toContain('shrimp');
  await choose('Allergies', 'None');
  // This compares the order too, so the same meals have to return to the same places.
  expect(names()).toEqual(before);
});

test('who never eats pork is a vegetarian for a while, and then still gets none', async () => {
  await choose('Foods to avoid', 'Pork');
  await choose('Allergies', 'Vegetarian');
  await screen.findByRole('button', { name: /^Foods to avoid.*Beef/ });
  await choose('Allergies', 'None');
  // Only characters that aren't part of a word may stand between the label and "Pork", so a
  // leftover "Beef" in the row would fail the match.
  await screen.findByRole('button', { name: /^Foods to avoid\W*Pork$/ });
});

test('"Undo" brings back the meal that stands beside it', async () => {
  const menu = within(await screen.findByTestId('menu'));
  // The names are taken before the deletions, as later calls no longer contain these meals.
  const deleted = names().slice(0, 2);
  for (const name of deleted) {
    fireEvent.click(await menu.findByRole('button', { name: `More options for ${name}` }));
    await press('Delete from menu');
  }
  // Lunch and dinner on seven days make 14 meals, and two deletions leave 12.
  await waitFor(() => expect(names()).toHaveLength(12));
  await screen.findByText(`Deleted: ${deleted[0]}`);
  // The toast stays for six seconds: a search by role may take longer on a busy machine.
  fireEvent.click(await screen.findByText('Undo'));
  await waitFor(() => expect(names()).toContain(deleted[0]));
  // The second toast follows the first. "Undo" stood beside the first meal, so that one returns
  // although the second was deleted last.
  await screen.findByText(`Deleted: ${deleted[1]}`);
  expect(names()).not.toContain(deleted[1]);
});
