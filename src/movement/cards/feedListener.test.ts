import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { feedRequest, gatherCards } from '#simulator/testing';

import { storedEducationCard, storedIsFirstTimeUser } from '../common/storedValues';
import { startMovementStore } from '../movement.fixtures';
import {
  EDUCATION_KEY,
  FTUE_KEY,
  loadPresentableData,
  registerPresentableData,
} from './feedListener';

test('when home deals its cards, the phone alone knows which one is there', async () => {
  await startMovementStore();
  const cards = await gatherCards(registerPresentableData());
  const load = async () => {
    const loads = cards.map((card) => gatherCards(loadPresentableData(feedRequest, card)));
    return (await Promise.all(loads)).flat();
  };
  expect(await load()).toEqual([]);
  await storedIsFirstTimeUser.write(true);
  expect(await load()).toMatchObject([{ key: FTUE_KEY }]);

  await storedIsFirstTimeUser.write(false);
  expect(await load()).toEqual([]);
  const shown = { iteration: 1, title: 'Why mobility matters', videoIndex: 1 };
  await storedEducationCard.write(shown);
  expect(await load()).toEqual([{ key: EDUCATION_KEY, data: { card: 'education', ...shown } }]);
  for (const service of ['movement', 'exerciseCatalog'] as const) {
    expect(simulatedCloud.service(service).requests()).toEqual([]);
  }
});
