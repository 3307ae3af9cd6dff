import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { FeatureDiscovery } from '#feature-discovery';
import { getFtueStatus, nutritionPreferencesClient } from '#nutrition/client';
import { Authentication } from '#platform/authentication';
import { mediaAddresses, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { nutritionManifest } from '../../manifest';
import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';
import { changePreference } from '../preferences/changes/changePreference';
import { FirstRun } from './FirstRun';
import { createFirstMenu } from './set-up/createFirstMenu';
import { INTRODUCTION } from './set-up/firstMenu';

const { getNutritionEatingPreferences, setPreference } = nutritionPreferencesClient;
const { appState, clock, network, notifications, steps, systemBack, video } = simulatedPhone;
const reloadMealPlannerPage = vi.fn(() => {});

const open = () =>
  renderPages(
    {
      ...nutritionManifest.pages,
      Planner: { screen: () => <FirstRun {...{ reloadMealPlannerPage }} /> },
    },
    'Planner',
    undefined,
    { keepsStore: true, otherPages: ['MyLabsBrowsePageWrapper'] },
  );

const press = (name: string | RegExp, index = 0) => {
  const button = screen.getAllByRole('button', { name })[index];
  if (!button) throw new Error(`There is no such button: ${String(name)}`);
  fireEvent.click(button);
};
const tick = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }));
const ticked = () =>
  screen.getAllByRole('checkbox', { checked: true }).map(({ textContent }) => textContent);
const untilReloaded = () => waitFor(() => expect(reloadMealPlannerPage).toHaveBeenCalledOnce());

beforeEach(async () => {
  await startNutrition();
  reloadMealPlannerPage.mockClear();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('the questions lead to a menu, and what was answered stays on the way', async () => {
  await open();
  press('Create menu');
  // The kit hides buttons that can't be pressed.
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  tick('Lunch');
  press('Next');
  expect(document.activeElement).toBe(
    screen.getByRole('heading', { name: 'Any allergies or restrictions?' }),
  );
  tick('Vegan');
  tick('No nuts');
  press('Next');
  expect(ticked()).toEqual(['Beef', 'Chicken', 'Eggs', 'Lamb', 'Peanuts', 'Pork', 'Seafood']);
  act(systemBack.press);
  expect(ticked()).toEqual(['Vegan', 'No nuts']);

  press('Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  press('Create menu', 1);
  expect(ticked()).toEqual(['Lunch']);
  press('Next');
  press('Next');
  press('Next');
  tick('Thai');
  press('Next');
  tick('Friday');
  press('Next');
  await screen.findByText('Lunch (7 meals per week)');
  screen.getByText('Vegan, No nuts');
  press('Create my menu');

  screen.getByText('Planning your week...');
  await untilReloaded();
  expect(await getNutritionEatingPreferences()).toMatchObject({
    EatingStyle: 'CLASSIC',
    MealTypes: ['LUNCH'],
    DietaryConsiderations: ['VEGAN', 'NUT_FREE'],
    PreferredCuisines: ['THAI'],
    ShoppingDay: 'FRIDAY',
  });
  expect(simulatedMealPlan.mealsOf(MAYA)).toHaveLength(3);
});

test('an eating style leads to three meals a day; after a failure it’s confirmed once more', async () => {
  await open();
  press(/^Vegan/);
  press('Choose this style');
  screen.getByText('Any allergies or restrictions?');
  press('Back');
  press('Choose this style');
  tick('None');
  press('Next');
  await screen.findByText('Breakfast, lunch and dinner, 21 meals per week');

  steps.refuse('KeyValueStore.setItem');
  press('Create my menu');
  await screen.findByRole('button', { name: 'Create my menu' });
  expect(toastApi.get().toast.map(({ text }) => text)).toEqual([
    "Your menu couldn't be updated. Please try again.",
  ]);
  expect(await getFtueStatus()).toBe(false);

  steps.recover('KeyValueStore.setItem');
  press('Create my menu');
  await untilReloaded();
  expect(simulatedMealPlan.mealsOf(MAYA)).toHaveLength(9);
});

test('what somebody can’t eat counts on both ways, and is asked once', async () => {
  await open();
  press('Create menu');
  tick('Lunch');
  press('Next');
  tick('No nuts');
  press('Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  press(/^Nordic/);
  press('Choose this style');
  await screen.findByText('Lunch (7 meals per week)');
  screen.getByText('No nuts');
  press('Create my menu');
  await untilReloaded();
  expect(await getNutritionEatingPreferences()).toEqual({
    EatingStyle: 'NORDIC',
    MealTypes: ['LUNCH'],
    DietaryConsiderations: ['NUT_FREE'],
    DislikedIngredients: ['PEANUTS'],
  });
  await changePreference({ type: 'DietaryConsiderations', value: [] }, 'later');
  expect(await getNutritionEatingPreferences()).toMatchObject({ DislikedIngredients: [] });
});

test('who plans by hand gets a menu without meals', async () => {
  await setPreference({ type: 'DietaryConsiderations', value: [] });
  await open();
  press('Create menu');
  tick("None, I'll add meals myself");
  press('Next');
  // This answer was stored by a first run that was interrupted.
  expect(ticked()).toEqual(['None']);
  press('Next');
  tick('None');
  press('Next');
  tick('All cuisines');
  press('Next');
  tick('Monday');
  press('Next');
  await screen.findByText('Only the meals that you add yourself');
  press('Go to my menu');
  await untilReloaded();
  expect(await getFtueStatus()).toBe(true);
  expect(simulatedMealPlan.mealsOf(MAYA)).toEqual([]);
});

test('no answer of Maya becomes one of the person after her', async () => {
  const answers = { MealTypes: ['LUNCH'], DietaryConsiderations: ['VEGAN'] };
  const questions = ['MealTypes', 'DietaryConsiderations'] as const;
  const menu = Promise.allSettled([createFirstMenu({ ...INTRODUCTION, questions, answers })]);
  await Authentication.setCurrentPersonId(THEO);
  expect(await menu).toMatchObject([{ status: 'rejected' }]);
  expect(await getNutritionEatingPreferences()).toEqual({});
});

test('with a menu, nobody is invited to a first one any more', async () => {
  notifications.setStatus('Authorized');
  clock.set('2025-12-20T15:00');
  await FeatureDiscovery.scheduleNewYearNewYouNotification();
  expect(notifications.pending()).toHaveLength(1);
  await createFirstMenu({ ...INTRODUCTION, eatingStyle: 'NORDIC' });
  expect(notifications.pending()).toEqual([]);
});

test('on a window 375 wide, the picture of the recipes is 327 by 272', async () => {
  resizeWindow({ width: 375 });
  await open();
  const [picture] = screen
    .getAllByTestId('aspect-ratio-image-test-id')
    .flatMap((image) => [...image.querySelectorAll<HTMLElement>('[style*="272px"]')]);
  expect(picture?.style.width).toBe('327px');
});

test('the film comes with the internet, stops in the background, and closes its page alone', async () => {
  network.goOffline();
  const { pageNames } = await open();
  const film = () => screen.getByTestId('placeholder-ftue-video-launch');
  fireEvent.click(film());
  expect(pageNames()).toEqual(['Planner']);
  network.goOnline();
  await waitFor(() => expect(film().getAttribute('aria-disabled')).toBeNull());
  fireEvent.click(film());
  await act(() => vi.dynamicImportSettled());
  await expect.poll(() => video.players()).toMatchObject([{ status: 'playing' }]);

  act(() => appState.set('background'));
  expect(video.players()).not.toMatchObject([{ status: 'playing' }]);
  act(() => appState.set('active'));
  await expect.poll(() => video.players()).toMatchObject([{ status: 'playing' }]);

  const close = screen.getByRole('button', { name: 'Close' });
  act(() => {
    video.finish();
    close.click();
  });
  await waitFor(() => expect(pageNames()).toEqual(['Planner']));
});

test('without an address there is no film, and the system’s button leads back', async () => {
  const { pageNames } = await renderPages(
    nutritionManifest.pages,
    'RivuzeNutritionVideoPlayer',
    { assetId: 'film', mediaId: mediaAddresses.clip('film', 9) },
    { keepsStore: true, beneath: ['HubPageRoute'] },
  );
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  act(systemBack.press);
  expect(pageNames()).toEqual(['HubPageRoute']);
});
