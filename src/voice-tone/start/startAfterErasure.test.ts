import { expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getHasVbmSessionHistoryFromCache } from '../data/band';
import { deleteToneFromDevice } from '../data/keeping';
import { startToneStore } from '../toneStore.fixtures';
import { startTone } from './startTone';

test('a start shows nothing of what was deleted, while the service still has it', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.addToneDay('person-maya', '2025-06-12');
  startToneStore();
  await deleteToneFromDevice('Verrin');

  startToneStore();
  startTone();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(getState().verrinDomain?.sessionHistoryState.toObject()).toEqual({
    hasHistoricalData: false,
    latestVbmSessionDate: null,
  });
  expect(await getHasVbmSessionHistoryFromCache()).toBe(false);
});
