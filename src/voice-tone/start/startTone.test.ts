import { expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { domainHubManager } from '#home/feed';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { setHasVbmSessionHistoryInCache } from '../data/band';
import { prepareForToneDeletion } from '../data/keeping';
import { verrinManifest } from '../manifest';
import { startToneStore } from '../toneStore.fixtures';
import { startTone } from './startTone';

const { clock, network, storage, voice } = simulatedPhone;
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
  // The service had never heard of that deletion, so the stored one is removed.
  expect(Object.keys(storage.entries()).join()).not.toContain('toneDeletions');
  expect(voice.of('person-maya').promptSounds).toBe(0);
});

test("after a first start offline, the hub's card comes with the network, above its row", async () => {
  simulatedPhone.reset({ paired: true });
  await forgetPerson();
  startToneStore();
  voice.enrol();
  network.goOffline();
  startTone();
  domainHubManager.setManifests([verrinManifest]);
  await domainHubManager.initialize();
  const keys = () => [...domainHubManager.getLoadedSlots().values()].flat().map(({ key }) => key);
  expect(keys()).toEqual(['pct://tone/hubIngress']);

  network.goOnline();
  await featureGateHandler.refreshFeatureTreatments('all');
  await expect.poll(keys).toEqual(['pct://tone/hubCard', 'pct://tone/hubIngress']);
});
