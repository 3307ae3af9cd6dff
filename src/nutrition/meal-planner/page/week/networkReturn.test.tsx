import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { nutritionPreferencesClient } from '#nutrition/client';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { nutritionManifest } from '../../../manifest';
import { startNutrition } from '../../../nutrition.fixtures';

beforeEach(startNutrition);

test('a week that couldn’t be planned offline is planned when the network is back', async () => {
  await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: ['LUNCH'] });
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  simulatedPhone.network.goOffline();
  await renderPages(nutritionManifest.pages, 'MealPlanPage', undefined, { keepsStore: true });
  await screen.findByText("You're offline");

  await act(async () => {});
  act(() => simulatedPhone.network.goOnline());
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(3));
});
