import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { deleteNutritionData, nutritionPreferencesClient } from '#nutrition/client';
import { removePersonRecords } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { nutritionManifest } from '../../../manifest';
import { forgetMemory, startNutrition } from '../../../nutrition.fixtures';

const { network } = simulatedPhone;
const open = () =>
  renderPages(nutritionManifest.pages, 'MealPlanPage', undefined, { keepsStore: true });
const ticks = () =>
  screen.queryAllByRole('checkbox').map((box) => box.getAttribute('aria-checked') === 'true');
const seeTicks = (...expected: boolean[]) => waitFor(() => expect(ticks()).toEqual(expected));
const tick = (index: number) =>
  fireEvent.click(screen.getAllByRole('checkbox')[index] ?? document.body);

beforeEach(async () => {
  await startNutrition();
  await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: ['LUNCH'] });
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('a week that couldn’t be planned offline is planned when the network is back', async () => {
  network.goOffline();
  await open();
  await screen.findByText("You're offline");

  await act(async () => {});
  act(() => network.goOnline());
  await seeTicks(false, false, false);
});

test('after a restart without a network the menu is as it was, with one word on why', async () => {
  const { unmount } = await open();
  await seeTicks(false, false, false);
  tick(1);
  await seeTicks(false, true, false);
  unmount();
  await forgetMemory();
  network.goOffline();

  await open();
  await seeTicks(false, true, false);
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.getAllByText(/^You're offline/)).toHaveLength(1);
  // The first menu began on a Friday, so earlier days have no message.
  expect(screen.queryByText('No meals planned')).toBeNull();

  tick(0);
  await waitFor(() =>
    expect(toastApi.get().toast.map(({ text }) => text)).toEqual([
      expect.stringMatching(/^You're offline/),
    ]),
  );
  expect(ticks()).toEqual([false, true, false]);

  act(() => network.goOnline());
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull());
  expect(ticks()).toEqual([false, true, false]);
});

test('a deletion of all data takes the menu along, also while it shows', async () => {
  const { unmount } = await open();
  await seeTicks(false, false, false);
  deleteNutritionData();
  await removePersonRecords();
  tick(1);
  await seeTicks(false, true, false);
  unmount();
  network.goOffline();

  await open();
  await screen.findByText("You're offline");
  expect(ticks()).toEqual([]);
});
