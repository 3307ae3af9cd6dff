import { beforeEach, expect, test, vi } from 'vitest';

import { createTimer, promiseWithTimeout } from './timing';

beforeEach(() => void vi.useFakeTimers());

test('an operation that takes too long fails with a text, and a failure stays what it is', async () => {
  const tooLong = promiseWithTimeout(new Promise(() => {}), 500).catch((reason: unknown) => reason);
  await vi.advanceTimersByTimeAsync(500);
  expect(await tooLong).toBe('Timed out');
  await expect(promiseWithTimeout(Promise.reject(new Error('full')), 500)).rejects.toThrow('full');
});

test('a timer counts down to 0, and a new start ends the old count', () => {
  const onTick = vi.fn<(remaining: number) => void>();
  const timer = createTimer(onTick, 3);
  expect(timer.secondsRemaining()).toBeUndefined();

  timer.startTimer();
  vi.advanceTimersByTime(1000);
  expect(timer.secondsRemaining()).toBe(2);
  timer.startTimer();
  expect(timer.secondsRemaining()).toBe(3);
  vi.advanceTimersByTime(10_000);
  expect(onTick.mock.calls).toEqual([[2], [2], [1], [0]]);
  expect(timer.secondsRemaining()).toBe(0);
});

test('a timer that is cancelled has not finished, also when its own tick cancels it', () => {
  const timer = createTimer(() => timer.cancelTimer(), 3);
  timer.startTimer();
  vi.advanceTimersByTime(10_000);
  expect(timer.secondsRemaining()).toBe(2);
});

test('nothing to count is over at once', () => {
  const onTick = vi.fn<() => void>();
  const timer = createTimer(onTick, 0);
  timer.startTimer();
  vi.advanceTimersByTime(5000);
  expect([timer.secondsRemaining(), onTick.mock.calls.length]).toEqual([0, 0]);
});
