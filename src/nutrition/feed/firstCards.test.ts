import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { HomePageManager, homePageManager } from '#home/feed';
import { nutritionManifest } from '#manifest/nutrition';
import { nutritionPreferencesClient } from '#nutrition/client';
import { nutritionPresentationManifest } from '#presentation-manifest/nutrition';
import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud } from '#simulator/cloud';

import { startNutrition } from '../nutrition.fixtures';
import { CAROUSEL_KEY } from './cards';

const { setPreference } = nutritionPreferencesClient;

/** Starts home, and answers a function that reads its texts about recipes. */
async function start() {
  const manager = HomePageManager();
  manager.setManifests([nutritionManifest]);
  await manager.initialize();
  return () => JSON.stringify(manager.getSnapshot().shownSlots.get(CAROUSEL_KEY));
}

test("home's first cards are the phone's own, as long as they suit the person", async () => {
  await startNutrition();
  await rivuzePresentationClient.initialize([nutritionPresentationManifest]);
  const reload = vi.spyOn(homePageManager, 'requestDataReload').mockImplementation(() => {});
  await setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  const read = await start();
  expect(read()).toBe('[]');
  const asked = simulatedCloud
    .service('presentation')
    .requests()
    .map(({ url }) => url);
  expect(asked).not.toContainEqual(expect.stringContaining('lacements'));

  noteFirstFigures();
  // The first card takes longer, because the code that asks the services is loaded first.
  await waitFor(() => expect(read()).toContain('Recipes for you'));
  await waitFor(async () => expect((await start())()).toBe(read()));

  await setPreference({ type: 'EatingStyle', value: 'CLASSIC' });
  await waitFor(() =>
    expect(reload).toHaveBeenCalledExactlyOnceWith({ domain: 'Nutrition' }, false),
  );
  expect((await start())()).toBe('[]');
});
