import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { homePageManager } from '#home/feed';
import { nutritionManifest } from '#manifest/nutrition';
import { nutritionPreferencesClient } from '#nutrition/client';
import { Authentication } from '#platform/authentication';
import { nutritionPresentationManifest } from '#presentation-manifest/nutrition';
import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards } from '#simulator/testing';

import { MAYA, startNutrition, THEO } from '../nutrition.fixtures';
import { CAROUSEL_KEY } from './cards';
import { recipeCards } from './home/feedCards';
import { loadPresentableData } from './homeListener';

const { setPreference } = nutritionPreferencesClient;
const card = { key: CAROUSEL_KEY, slotType: 'recommendedContent', component: () => null };
const load = async () => JSON.stringify(await gatherCards(loadPresentableData(feedRequest, card)));
const NONE = '[]';

test("home's first cards are the phone's own, as long as they suit the person", async () => {
  await startNutrition();
  await rivuzePresentationClient.initialize([nutritionPresentationManifest]);
  const reload = vi.spyOn(homePageManager, 'requestDataReload').mockImplementation(() => {});
  await setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  expect(await load()).toBe(NONE);
  const asked = simulatedCloud
    .service('presentation')
    .requests()
    .map(({ url }) => url);
  expect(asked).not.toContainEqual(expect.stringContaining('lacements'));

  const cards = JSON.stringify(await recipeCards.load());
  expect(cards).toContain('Recipes for you');
  await waitFor(async () => expect(await load()).toBe(cards));

  noteFirstFigures();
  await waitFor(() =>
    expect(reload).toHaveBeenCalledExactlyOnceWith({ domain: 'Nutrition' }, false),
  );
  await setPreference({ type: 'EatingStyle', value: 'CLASSIC' });
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(2));
  expect(await recipeCards.recall()).toEqual([]);
  await Authentication.setCurrentPersonId(THEO);
  expect(await recipeCards.recall()).toEqual([]);

  await Authentication.setCurrentPersonId(MAYA);
  await nutritionManifest.onAppDataDeletionRequested('All');
  expect(JSON.stringify(simulatedPhone.storage.entries())).not.toMatch(/VEGAN|Chia pudding/);
});
