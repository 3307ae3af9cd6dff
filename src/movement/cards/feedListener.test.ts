import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { feedRequest, gatherCards } from '#simulator/testing';

import { storedIsFirstTimeUser } from '../common/storedValues';
import { startMovementStore } from '../movement.fixtures';
import { FTUE_KEY, loadPresentableData, registerPresentableData } from './feedListener';

test('who is known to be new is invited when home deals its cards, before any service is asked', async () => {
  await startMovementStore();
  const cards = await gatherCards(registerPresentableData());
  const load = async () => {
    const loads = cards.map((card) => gatherCards(loadPresentableData(feedRequest, card)));
    return (await Promise.all(loads)).flat().map(({ key }) => key);
  };
  expect(await load()).toEqual([]);
  await storedIsFirstTimeUser.write(false);
  expect(await load()).toEqual([]);
  await storedIsFirstTimeUser.write(true);
  expect(await load()).toEqual([FTUE_KEY]);
  expect(simulatedCloud.service('movement').requests()).toEqual([]);
});
