import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, getState } from '#core/store';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

import { startNutrition } from './nutrition.fixtures';

const { notifications, clock } = simulatedPhone;
const invitations = () => notifications.pending().filter(({ title }) => title.includes('menus'));

beforeEach(startNutrition);

test('the slice is there from its first action on, and an attribute keeps the other', () => {
  dispatch({ type: 'COMMON_INIT' });
  expect(getState().nutritionDomain).toBeUndefined();

  dispatch(getActionCreators().setMyTeamExampleAttributeA(5));
  expect(getState().nutritionDomain?.toObject()).toEqual({
    exampleAttributeA: 5,
    exampleAttributeB: undefined,
  });
  dispatch(getActionCreators().setMyTeamExampleAttributeB(6));
  expect(getState().nutritionDomain?.exampleAttributeA).toBe(5);
});

test('before the new year, whoever has no eating style is invited to a first menu', async () => {
  simulatedPhone.reset({ onboarded: true });
  notifications.setStatus('Authorized');
  clock.set('2025-12-20T15:00');
  await startApplication();
  await waitFor(() => expect(invitations()).toHaveLength(1));

  const { nutritionPreferencesClient } = await import('#nutrition/client');
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  await restartApplication();
  await waitFor(() => expect(invitations()).toEqual([]));
});
