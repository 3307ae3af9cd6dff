import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { nutritionPreferencesClient } from '#nutrition/client';
import { nutritionPresentationManifest } from '#presentation-manifest/nutrition';
import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { forgetMemory, startNutrition } from '../../nutrition.fixtures';
import { RecommendedRecipes } from './RecommendedRecipes';

const service = simulatedCloud.service('presentation');
const { setPreference } = nutritionPreferencesClient;
const open = () =>
  renderPages({ Page: { screen: RecommendedRecipes } }, 'Page', undefined, { keepsStore: true });
const findRecipes = () => screen.findAllByRole('button', { name: / recipe$/ });

beforeEach(async () => {
  await startNutrition();
  await rivuzePresentationClient.initialize([nutritionPresentationManifest]);
  await setPreference({ type: 'EatingStyle', value: 'VEGETARIAN' });
});

test('what is recommended follows what the person can eat', async () => {
  const { container } = await open();
  await findRecipes();
  screen.getByText(/^Recommended for you$/i);
  expect(container.textContent).toMatch(/yogurt|egg|cheese|feta/i);

  service.delay(500);
  await act(() => setPreference({ type: 'EatingStyle', value: 'VEGAN' }));
  expect(screen.queryByRole('button', { name: / recipe$/ })).toBeNull();
  await findRecipes();
  expect(container.textContent).not.toMatch(/yogurt|egg|cheese|feta/i);
});

test('the last answer is there without a network, unless the person eats in another way', async () => {
  const online = await open();
  await findRecipes();
  online.unmount();
  await forgetMemory();
  simulatedPhone.network.goOffline();

  const { container } = await open();
  await findRecipes();
  await act(() => setPreference({ type: 'EatingStyle', value: 'VEGAN' }));
  await act(async () => {});
  expect(container.textContent).toBe('');
});

test('without an answer there is nothing, until the network is back', async () => {
  simulatedPhone.network.goOffline();
  const { container } = await open();
  await waitFor(() =>
    expect(simulatedPhone.log.messages({ level: 'error' })).toContainEqual(
      expect.stringContaining('Error loading data'),
    ),
  );
  expect(container.textContent).toBe('');
  act(() => simulatedPhone.network.goOnline());
  await findRecipes();
});
