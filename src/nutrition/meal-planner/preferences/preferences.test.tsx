import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  isThisWeekDue,
  nutritionPreferencesClient,
  planThisWeek,
  type PreferenceUpdate,
} from '#nutrition/client';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';
import { getManagedMealsContent } from './getManagedMealsContent';
import { PreferenceChangeConfirmationModal } from './PreferenceChangeConfirmationModal';
import { PreferencesSection } from './PreferencesSection';

const { getNutritionEatingPreferences, setPreference } = nutritionPreferencesClient;
const { network, steps } = simulatedPhone;
const service = simulatedCloud.service('mealPlan');
const reloadMealPlannerPage = vi.fn(() => {});

const PREFERENCES: readonly PreferenceUpdate[] = [
  { type: 'MealTypes', value: ['LUNCH'] },
  { type: 'DietaryConsiderations', value: [] },
  { type: 'DislikedIngredients', value: ['TOFU'] },
  { type: 'PreferredCuisines', value: ['ALL'] },
  { type: 'ShoppingDay', value: 'SATURDAY' },
];

/** Opens the section for a person who has a classic menu. */
async function open() {
  for (const preference of PREFERENCES) await setPreference(preference);
  await planThisWeek({ type: 'EatingStyle', value: 'CLASSIC' });
  await renderPages(
    { Page: { screen: () => <PreferencesSection {...{ reloadMealPlannerPage }} /> } },
    'Page',
    undefined,
    { keepsStore: true },
  );
  await screen.findByText('Classic');
}

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const findIdleButton = (name: string) => screen.findByRole('button', { name, busy: false });
const tick = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }));
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const seeNoSheet = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
const seeToast = (text: string) => waitFor(() => expect(toasts()).toEqual([text]));

beforeEach(async () => {
  await startNutrition();
  reloadMealPlannerPage.mockClear();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test.each([
  [['BREAKFAST', 'LUNCH'], false, 'Breakfast, Lunch (14 meals per week)'],
  [['LUNCH', 'BRUNCH'], false, 'Lunch,  (14 meals per week)'],
  [[], false, ' (0 meals per week)'],
  [['LUNCH'], true, 'Only the meals that you add yourself'],
])('%j, planned by hand: %s, are "%s"', (mealTypes, isManual, text) => {
  expect(getManagedMealsContent(mealTypes, isManual)).toBe(text);
});

test('a new restriction changes the menu, and ticks foods to avoid', async () => {
  await open();
  press(/^Allergies/);
  expect(screen.getByRole('checkbox', { checked: true }).textContent).toBe('None');
  // The kit hides buttons that can't be pressed.
  expect(screen.queryByRole('button', { name: 'Done' })).toBeNull();
  tick('No nuts');
  press('Done');
  press('Change');

  await seeToast('Your menu has been updated');
  await seeNoSheet();
  await screen.findByText('No nuts');
  screen.getByText('Tofu, Peanuts');
  expect(reloadMealPlannerPage).toHaveBeenCalledOnce();
  expect(await getNutritionEatingPreferences()).toMatchObject({
    DietaryConsiderations: ['NUT_FREE'],
    DislikedIngredients: ['TOFU', 'PEANUTS'],
  });
  expect(service.writes()).toBe(2);
});

test('what could not be stored is still chosen, and can be tried again', async () => {
  await open();
  press(/^Meals on your menu/);
  tick('Dinner');
  press('Done');
  steps.refuse('KeyValueStore.setItem');
  press('Change');
  await seeToast("Your menu couldn't be updated. Please try again.");
  expect(reloadMealPlannerPage).not.toHaveBeenCalled();

  steps.recover('KeyValueStore.setItem');
  fireEvent.click(await findIdleButton('Change'));
  await seeNoSheet();
  await screen.findByText('Lunch, Dinner');
  expect(new Set(simulatedMealPlan.mealsOf(MAYA).map(({ mealType }) => mealType)).size).toBe(2);
});

test('offline a style is stored, and the planner has a menu to make', async () => {
  await open();
  network.goOffline();
  press(/^Eating style/);
  press(/^Nordic/);
  press('Choose this style');
  press('Cancel');
  press('Choose this style');
  press('Change');
  await seeNoSheet();
  await screen.findByText('Nordic');
  expect(reloadMealPlannerPage).toHaveBeenCalledOnce();
  expect(toasts()).toEqual([]);
  expect(await isThisWeekDue()).toBe(true);
});

test('another day for shopping leaves the menu as it is', async () => {
  await open();
  press(/^Shopping day/);
  tick('Monday');
  press('Done');
  await seeNoSheet();
  await screen.findByText('Monday');
  expect(service.writes()).toBe(1);
});

test('nobody hears of a change that another person began', async () => {
  await open();
  press(/^Cuisines/);
  tick('Thai');
  press('Done');
  press('Change');
  await act(() => Authentication.setCurrentPersonId(THEO));
  await screen.findByRole('button', { name: /^Cuisines/ });
  expect(toasts()).toEqual([]);
  expect(await getNutritionEatingPreferences()).toEqual({});
});

test('preferences that can’t be read aren’t shown as none', async () => {
  steps.refuse('KeyValueStore.getItem');
  render(<PreferencesSection {...{ reloadMealPlannerPage }} />);
  await screen.findByRole('alert');
  steps.recover('KeyValueStore.getItem');
  press('Try again');
  await screen.findByRole('button', { name: /^Shopping day/ });
});

test('a change that is being stored can neither be confirmed again nor cancelled', () => {
  const onPress = vi.fn();
  render(
    <PreferenceChangeConfirmationModal
      preferenceKey="EatingStyle"
      isVisible
      isLoading
      onClose={onPress}
      onConfirmButtonPress={onPress}
      onCancelButtonPress={onPress}
    />,
  );
  const dialog = within(screen.getByRole('dialog'));
  fireEvent.click(dialog.getByTestId('preference-change-confirmation-confirm-button'));
  fireEvent.click(dialog.getByTestId('preference-change-confirmation-cancel-button'));
  fireEvent.click(screen.getByTestId('bottom-sheet-backdrop'));
  expect(onPress).not.toHaveBeenCalled();
});
