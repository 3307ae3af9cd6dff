/*
 * Checks that time limits strike at the exact millisecond, and that they neither alter nor outlast
 * an operation that settles earlier.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { TimeoutError } from '../errors/TimeoutError';
import { sleep } from './sleep';
import { executeWithTimeout, NonTimeout, rejectAfterDelay, timeout } from './timeLimits';

const never = () => new Promise<never>(() => {});

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));

test.each([
  { start: () => timeout(never(), 8000), limit: 8000, message: 'TIME_OUT' },
  { start: () => executeWithTimeout(never), limit: 15_000, message: 'Timeout exception' },
  { start: () => rejectAfterDelay(300), limit: 300, message: 'Timeout exception' },
])('fails after $limit ms with $message', async ({ start, limit, message }) => {
  const onFailure = vi.fn();
  start().catch(onFailure);

  // One millisecond before the limit nothing may have failed yet, which rules out a limit that is
  // too short.
  await vi.advanceTimersByTimeAsync(limit - 1);
  expect(onFailure).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);

  expect(onFailure).toHaveBeenCalledWith(expect.any(TimeoutError));
  expect(onFailure).toHaveBeenCalledWith(expect.objectContaining({ message }));
});

test('an outcome in time passes unchanged, and leaves no timer behind', async () => {
  expect(await timeout(Promise.resolve(7), 100)).toBe(7);
  await expect(timeout(Promise.reject(new Error('own')), 100)).rejects.toThrow('own');

  // Both outcomes must clear their timer, the success as well as the failure.
  expect(vi.getTimerCount()).toBe(0);
});

test('`NonTimeout` is no limit', async () => {
  // The value is -1, which `setTimeout` would treat as no delay. Without its special case, the
  // operation would fail almost immediately.
  const slow = timeout(sleep(60_000), NonTimeout);

  await vi.runAllTimersAsync();

  await expect(slow).resolves.toBeUndefined();
});
