import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { mealPlannerClient } from '#nutrition/client';
import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { nutritionManifest } from '../manifest';
import { MAYA, startNutrition } from '../nutrition.fixtures';

const open = (page: string) =>
  renderPages(nutritionManifest.debugPages, page, undefined, {
    keepsStore: true,
    otherPages: ['MealPlanPage', 'MyLabsRecipeDetailPage'],
  });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const lastToast = () => toastApi.get().toast.at(-1);

beforeEach(async () => {
  await startNutrition();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('planned meals are listed and deleted, and a failure is said', async () => {
  const soup = { id: 'recipe-red-lentil-soup', displayName: 'Soup' };
  await mealPlannerClient.addConsumableToPlan(DateTime.now(), 'LUNCH', 1, soup);
  const { pageInFront } = await open('NutritionDebugPages');
  await screen.findByText(/soup/i);
  const [deletion] = screen.getAllByRole('button', { name: /^Delete / });

  simulatedCloud.service('mealPlan').refuse(400, 1);
  fireEvent.click(deletion ?? document.body);
  await waitFor(() => expect(lastToast()).toMatchObject({ toastType: 'error' }));
  expect(simulatedMealPlan.mealsOf(MAYA)).toHaveLength(1);
  fireEvent.click(deletion ?? document.body);
  await screen.findByText('Nothing is planned.');

  press('Nutrition Hub Tab Clicked');
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('nutrition_hub_tab_clicked')).toHaveLength(1),
  );
  expect(pageInFront().name).toBe('NutritionDebugPages');
});

test('a toast leads to a page, opens a sheet or only says something', async () => {
  const { pageInFront } = await open('ToastDebugPage');
  const pressToast = () => act(() => lastToast()?.touchableConfiguration?.onPress());
  press('Message Toast');
  expect(lastToast()?.touchableConfiguration).toBeUndefined();
  toastApi.pop();
  press('Modal Toast');
  pressToast();
  await screen.findByText('test');
  toastApi.pop();
  press('Navigation Toast');
  pressToast();
  expect(pageInFront().name).toBe('MealPlanPage');
});

test('every component has its sample', async () => {
  await open('NutritionComponentDebugPages');
  for (const header of screen.getAllByTestId('header-touch')) fireEvent.click(header);
  await screen.findAllByText('Porridge with apples');
  screen.getByTestId('sample-menu');
  screen.getByText('Popular categories');
});
