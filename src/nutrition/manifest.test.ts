import { waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { dispatch, getActionCreators, getState } from '#core/store';
import { nutritionPreferencesClient } from '#nutrition/client';
import { removeOnlyCopies } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { nutritionManifest } from './manifest';
import { startNutrition } from './nutrition.fixtures';

const { notifications, clock } = simulatedPhone;

describe('by itself', () => {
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

  test('only a deletion of all data takes the diet', async () => {
    const { getNutritionEatingPreferences, setPreference } = nutritionPreferencesClient;
    await setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE'] });

    await nutritionManifest.onAppDataDeletionRequested('VBC');
    expect(await getNutritionEatingPreferences()).not.toEqual({});
    await Promise.all([removeOnlyCopies(), nutritionManifest.onAppDataDeletionRequested('All')]);
    expect(await getNutritionEatingPreferences()).toEqual({});
  });
});

test('before the new year, whoever has no eating style is invited to a first menu', async () => {
  const invitations = () => notifications.pending().filter(({ title }) => title.includes('menus'));
  simulatedPhone.reset({ onboarded: true });
  notifications.setStatus('Authorized');
  clock.set('2025-12-20T15:00');
  await startApplication();
  await waitFor(() => expect(invitations()).toHaveLength(1));

  const client = await import('#nutrition/client');
  await client.nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  const { FeatureDiscovery } = await import('#feature-discovery');
  await FeatureDiscovery.deleteNewYearNewYouNotificationOnFtueCompletion();
  const { offerFirstMenu } = await import('./offerFirstMenu');
  await offerFirstMenu();
  expect(invitations()).toEqual([]);
});
