/*
 * Takes steps while stops and faults are set, and tells apart whether the work ran, whether the
 * answer settled and what the lists show. A step claims its stops and its fault as it begins, so
 * these must be set before the `begin` that they are to affect.
 */
import { describe, expect, test, vi } from 'vitest';

import { resetSimulatedState } from '#simulator/state';
import { hasSettled } from '#simulator/testing';

import { simulatedSteps as steps } from './simulatedSteps';
import { MAX_LISTED_STEPS, StepFailedError, takeStep } from './takeStep';

function begin(step = 'write outbox') {
  // The count of calls tells a step that was never done from one that was done but not answered.
  const work = vi.fn<() => string>(() => 'done');
  return { work, answer: takeStep(step, work) };
}

test('lists the latest steps in order', async () => {
  // Takes 1001 steps, "read 0" to "read 1000", one more than is listed, so the first drops out.
  for (let count = 0; count <= MAX_LISTED_STEPS; count++) await takeStep(`read ${count}`, () => {});

  expect(steps.list()).toHaveLength(MAX_LISTED_STEPS);
  expect(steps.list().slice(0, 2)).toEqual(['read 1', 'read 2']);
});

// A pattern must match whole words between spaces: "write out" is the start of "write outbox", but
// no space follows it there.
test.each([
  ['write outbox', true],
  ['write', true],
  ['outbox', true],
  ['*', true],
  ['writ', false],
  ['write out', false],
])('"%s" names the step "write outbox": %s', async (pattern, isNamed) => {
  // A silenced step never settles, so an open answer shows that the pattern matched.
  steps.silence(pattern);

  expect(await hasSettled(begin().answer)).toBe(!isNamed);
});

describe.each([
  { moment: 'before', stopAt: steps.stopBefore, timesDone: 0 },
  { moment: 'after', stopAt: steps.stopAfter, timesDone: 1 },
])('a stop $moment a step', ({ moment, stopAt, timesDone }) => {
  test('holds it in view of the panel until it may go on', async () => {
    const stop = stopAt('write');
    const { work, answer } = begin();

    // Settles once the step waits at the stop. For "after", the work has been done by then.
    expect(await stop.reached).toBe('write outbox');
    expect(await hasSettled(answer)).toBe(false);
    expect(work).toHaveBeenCalledTimes(timesDone);
    // The stop was set for "write", but once reached it shows the step's full name.
    expect(steps.stops()).toMatchObject([{ step: 'write outbox', moment, isReached: true }]);

    stop.goOn();

    expect(await answer).toBe('done');
    expect(steps.stops()).toEqual([]);
  });

  test('fails it', async () => {
    const stop = stopAt('write');
    const { work, answer } = begin();
    await stop.reached;

    stop.fail();

    await expect(answer).rejects.toThrow(StepFailedError);
    expect(work).toHaveBeenCalledTimes(timesDone);
    expect(steps.stops()).toEqual([]);
  });

  test('holds only the nth from when it was set', async () => {
    // Begins before the stop is set, so it isn't counted. Of the three steps below, the second is
    // the one held.
    await begin().answer;
    stopAt('write', 2);

    const settled = [begin(), begin(), begin()].map(({ answer }) => hasSettled(answer));

    expect(await Promise.all(settled)).toEqual([true, false, true]);
  });
});

test('a refused step is not done, as often as told', async () => {
  steps.refuse('write', 2);
  // Each step claims its fault before its first wait, so the order of these calls decides: the
  // first two use up both refusals and the third finds none.
  const attempts = [begin(), begin(), begin()];

  const outcomes = await Promise.allSettled(attempts.map(({ answer }) => answer));

  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'fulfilled']);
  expect(attempts.map(({ work }) => work.mock.calls.length)).toEqual([0, 0, 1]);
});

test('a refusal without a number lasts until the step recovers', async () => {
  steps.refuse('write');
  await expect(begin().answer).rejects.toThrow('"write outbox"');
  await expect(begin().answer).rejects.toThrow('"write outbox"');

  steps.recover('write');

  expect(await begin().answer).toBe('done');
});

test('a delayed step is done at once and answers late', async () => {
  vi.useFakeTimers();
  steps.delay('write', 500);
  const { work, answer } = begin();

  // One millisecond short of the delay, the work has run, but its result is still held back.
  await vi.advanceTimersByTimeAsync(499);
  expect(work).toHaveBeenCalledOnce();
  expect(await hasSettled(answer)).toBe(false);

  await vi.advanceTimersByTimeAsync(1);
  expect(await answer).toBe('done');
});

test('a reset clears the list, the stops and the faults', async () => {
  await begin('read').answer;
  steps.stopBefore('write');
  steps.refuse('write');

  resetSimulatedState();

  // The stop would hold this step and the refusal would reject it, so an answer shows that both
  // are gone.
  expect(await begin().answer).toBe('done');
  expect(steps.list()).toEqual(['write outbox']);
});
