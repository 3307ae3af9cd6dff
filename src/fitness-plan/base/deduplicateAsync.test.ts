/*
 * Checks that calls made while a task is under way share its run, that a failure reaches all of
 * them, and that a change of person keeps runs apart. Somebody is signed in before each test,
 * since a run is remembered for the current person.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { deduplicateAsync } from './deduplicateAsync';

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('calls at the same time share one answer, and the next one asks again', async () => {
  const task = vi.fn((week: number) => Promise.resolve(`week ${week}`));
  const ask = deduplicateAsync(task, 'getWeek');

  // The first call's argument decides, so 2 and 3 get the answer for week 1. Three callers with
  // one run make the 2 saved calls in the log.
  expect(await Promise.all([ask(1), ask(2), ask(3)])).toEqual(['week 1', 'week 1', 'week 1']);
  expect(simulatedPhone.log.messages({ tag: 'PfpPlatform' })).toEqual([
    'Deduplication saved 2 network calls for getWeek',
  ]);
  expect(await ask(4)).toBe('week 4');
  expect(task).toHaveBeenCalledTimes(2);
});

test('a failure reaches all who wait, also one that is thrown at once', async () => {
  const ask = deduplicateAsync(() => {
    throw new Error('Broken');
  }, 'fail');

  const outcomes = await Promise.allSettled([ask(), ask()]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  // The failed run has been dropped by now, so this call starts the task again and meets the error
  // itself.
  await expect(ask()).rejects.toThrow('Broken');
});

test("another person's call doesn't join", async () => {
  // Each run takes the next answer from this list, so a shared run would show as Maya's answer
  // twice.
  const answers = ["Maya's", "Theo's"];
  const ask = deduplicateAsync(async () => answers.shift(), 'getPlan');

  const first = ask();
  await Authentication.clearCurrentPersonId();
  expect([await first, await ask()]).toEqual(["Maya's", "Theo's"]);
});
