import { expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setHasVbmSessionHistoryInCache } from '../data/band';
import { prepareForToneDeletion } from '../data/keeping';
import { startToneStore } from '../toneStore.fixtures';
import { startTone } from './startTone';

const { clock, storage, voice } = simulatedPhone;
const service = simulatedCloud.service('healthData');
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

const shown = () => {
  const { enrollment, sessionHistoryState } = getState().verrinDomain ?? {};
  return [enrollment?.enrollmentStatus, sessionHistoryState?.hasHistoricalData];
};

test('a start shows what the phone remembers, then what the service says, and tidies up', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  startToneStore();
  voice.enrol();
  await setHasVbmSessionHistoryInCache(false);
  await prepareForToneDeletion('Verrin');
  clock.jump(180_000);
  simulatedHealthData.addToneDay('person-maya', '2025-06-12', { count: 1 });
  service.delay(500);

  startTone();
  await pass(100);
  expect(shown()).toEqual([true, false]);
  await pass(10_000);
  expect(shown()).toEqual([true, true]);
  expect(getState().verrinDomain?.sessionHistoryState.latestVbmSessionDate).toContain('2025-06-12');
  // The service had never heard of that deletion.
  expect(Object.keys(storage.entries()).join()).not.toContain('toneDeletions');
  expect(voice.of('person-maya').promptSounds).toBe(0);
});
