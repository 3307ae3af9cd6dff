/*
 * Checks the stored texts and what builds on them: counting, reading JSON, debouncing across
 * restarts and retrying failed writes. The tests make the simulated storage fail, refuse or pause
 * at a chosen step, then compare what the callers see with what is really stored.
 */
import * as v from 'valibot';
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { installCallRecorder } from '../callRecorder';
import { createRetryingStorage } from './createRetryingStorage';
import { persistentDebounce } from './persistentDebounce';
import { readStoredJson } from './readStoredJson';
import { RivuzePersistentStorage } from './RivuzePersistentStorage';

const { clock, storage } = simulatedPhone;

test('every call is counted, and a failing storage rejects', async () => {
  const record = vi.fn();
  installCallRecorder(record);
  // The recorder outlives a test, so a silent one replaces it at the end.
  onTestFinished(() => installCallRecorder(() => {}));
  const count = { serviceName: 'RivuzePersistentStorage', metricName: 'SuccessRate' };

  expect(await RivuzePersistentStorage.getItem('flag')).toBeNull();
  storage.setFailing(true);
  await expect(RivuzePersistentStorage.setItem('flag', 'TRUE')).rejects.toThrow('STORAGE_FAILED');

  expect(record.mock.calls).toEqual([
    [{ ...count, methodName: 'GetItem', value: 1 }],
    [{ ...count, methodName: 'SetItem', value: 0 }],
  ]);
});

test('a recorder that throws fails no call', async () => {
  installCallRecorder(() => {
    throw new Error('no metrics');
  });
  onTestFinished(() => installCallRecorder(() => {}));

  await RivuzePersistentStorage.setItem('flag', 'TRUE');

  expect(await RivuzePersistentStorage.getItem('flag')).toBe('TRUE');
});

test.each([
  ['{"steps":12}', { steps: 12 }],
  ['{"steps":"many"}', null],
  ['{', null],
  ['', null],
])('the stored text %j reads as %j', async (text, expected) => {
  storage.set('record', text);

  expect(await readStoredJson('record', v.object({ steps: v.number() }))).toEqual(expected);
});

test('a debounced task runs once in its interval, across calls at once and restarts', async () => {
  const task = vi.fn();
  // Each call creates its own debounced function, so only the queue shared through the key keeps
  // the two apart. The second then finds the time noted by the first. The unreadable record counts
  // as no earlier run.
  const callOnce = () => persistentDebounce(task, 60_000, 'lastRun')();
  storage.set('lastRun', '{');
  await Promise.all([callOnce(), callOnce()]);

  const restarted = await launch(() => import('#platform/utilities'));
  const run = restarted.persistentDebounce(task, 60_000, 'lastRun');
  await run();
  expect(task).toHaveBeenCalledOnce();

  // The age is now at least 60,000 ms, which is no longer less than the interval, so the task is
  // due again.
  clock.jump(60_000);
  await run();
  expect(task).toHaveBeenCalledTimes(2);
});

test('a debounced task waits until its run can be noted', async () => {
  const task = vi.fn();
  const run = persistentDebounce(task, 60_000, 'lastRun');
  // The time is stored before the task begins, so the refused write rejects the first call without
  // running the task. The second call can store it and runs the task.
  simulatedPhone.steps.refuse('KeyValueStore.setItem', 1);

  await expect(run()).rejects.toBeInstanceOf(Error);
  await run();

  expect(task).toHaveBeenCalledOnce();
});

test("what can't be written is read from memory, and written in one with what follows", async () => {
  const { getItem, isBehind, multiGet, removeItem, setItem } = createRetryingStorage();
  const { steps } = simulatedPhone;
  await setItem('running', 'since ten');
  // The first refusal meets the write of `ended`. The second meets the removal of `running`, which
  // also starts with `setMany` because `ended` still waits.
  steps.refuse('KeyValueStore.setMany', 2);
  await setItem('ended', 'at eleven');
  await removeItem('running');

  expect([await getItem('ended'), isBehind.getValue()]).toEqual(['at eleven', true]);
  expect(await multiGet(['ended', 'running'])).toEqual({ ended: 'at eleven', running: null });
  expect(storage.entries()).toMatchObject({ running: 'since ten' });
  expect(storage.get('ended')).toBeNull();

  // A batch with texts and removals first writes everything in one `setMany`, with an empty text
  // for each removed key, and then deletes those keys. Stopping between the two steps shows that
  // `running` already reads as none.
  const removing = steps.stopBefore('KeyValueStore.removeMany');
  const written = setItem('next', 'at noon');
  await removing.reached;
  expect(storage.entries()).toMatchObject({ running: '', ended: 'at eleven', next: 'at noon' });
  removing.goOn();
  await written;
  expect([storage.get('running'), isBehind.getValue()]).toEqual([null, false]);
});
