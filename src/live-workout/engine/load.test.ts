/*
 * Guards what the engine costs: the storage reads and modules of its start, and the requests,
 * syncs and timers of a long workout. Both tests count steps that the simulated phone records, and
 * the second adds mocks and fake time.
 */
import { expect, test, vi } from 'vitest';

import type { UISyncManager } from '#connectivity/sync-state';
import { simulatedPhone } from '#simulator/phone';
import { roomsLoadedBy } from '#simulator/testing';

import { begin, finish, pass, startEngine } from './engine.fixtures';

const { steps } = simulatedPhone;

test('at the start it reads the keys once, and loads nothing that draws or plays', async () => {
  simulatedPhone.reset({ paired: true });
  await startEngine();

  const reads = steps.list().filter((step) => step.includes('LIVE_WORK_OUT'));
  // Only the first word of each step is compared, so the order and number of reads count, but not
  // their keys.
  expect(reads.map((step) => step.split(' ')[0])).toEqual([
    'KeyValueStore.getMany',
    'KeyValueStore.getItem',
  ]);
  const drawing = roomsLoadedBy('#live-workout/engine').filter((room) =>
    /^#(ui\/(charts|media-player|pages)|live-workout\/(sections|post-workout|details))/.test(room),
  );
  expect(drawing).toEqual([]);
});

test('three hours of training stay within their requests, syncs and timers', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  const engine = await startEngine();

  const send = vi.fn<UISyncManager['send']>(() => Promise.resolve());
  const onChange = vi.fn<UISyncManager['onChange']>(() => () => {});
  const { initialUISyncState, UISyncManagerRef } = await import('#connectivity/sync-state');
  UISyncManagerRef.notifyManagerListeners({ send, onChange, getState: () => initialUISyncState });
  // Counted before the workout begins, so that the last check finds any timer the workout leaves
  // behind.
  const timersBefore = vi.getTimerCount();

  begin(engine);
  await pass(1000);
  let mostRequests = 0;
  for (let minute = 1; minute <= 180; minute += 1) {
    // Clearing the steps makes the limit apply to each minute by itself, not to the total of 180.
    steps.clear();
    await pass(60_000);
    const requests = steps.list().filter((step) => step.includes('/graphql'));
    mostRequests = Math.max(mostRequests, requests.length);
  }
  // Without this check, a filter that matches no request would pass the upper limit unnoticed.
  expect(mostRequests).toBeGreaterThan(0);
  expect(mostRequests).toBeLessThanOrEqual(6);
  // The mock isn't cleared in the loop, so this is the total: 60 syncs in 180 minutes, on average
  // one in three.
  expect(send.mock.calls.length).toBe(60);
  expect(onChange).not.toHaveBeenCalled();

  await finish(engine.stopLiveWorkout());
  await pass(60_000);
  expect(vi.getTimerCount()).toBe(timersBefore);
});
