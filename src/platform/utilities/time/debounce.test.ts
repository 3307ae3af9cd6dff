/*
 * Checks both kinds of debouncing on fake timers, which also control the `Date.now()` that the
 * gate reads.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { debounce, debounceIfSet, debounceWrapper } from './debounce';

beforeEach(() => void vi.useFakeTimers());

test('the first press goes through at once, and steady pressing once in each window', () => {
  const onPress = vi.fn<(time: number) => void>();
  const press = debounceIfSet(onPress, 500);

  // The call at 0 passes, those at 200 and 400 are younger than 500 ms, 600 passes and opens a new
  // window, and 800 is only 200 ms into it.
  for (const time of [0, 200, 400, 600, 800]) {
    press(time);
    vi.advanceTimersByTime(200);
  }
  vi.runAllTimers();

  expect(onPress.mock.calls).toEqual([[0], [600]]);
  expect(debounceIfSet(onPress, undefined)).toBe(onPress);
});

test('"trailing" passes the last call of a burst, when all is quiet', () => {
  const onSnap = vi.fn<(index: number) => void>();
  const snap = debounceWrapper({ function: onSnap, durationMs: 100, type: 'trailing' });

  for (const index of [1, 2, 3]) {
    snap(index);
    // Each call restarts the 100 ms, so 99 ms never suffice. One more after the last call makes it
    // run with 3.
    vi.advanceTimersByTime(99);
  }
  expect(onSnap).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);

  expect(onSnap.mock.calls).toEqual([[3]]);
});

test('a swallowed operation resolves with nothing, and every call is reported', async () => {
  const report = vi.fn();
  const submit = debounce(async (code: string) => `sent ${code}`, 1000, report);

  expect(await Promise.all([submit('1'), submit('2')])).toEqual(['sent 1', undefined]);
  expect(report.mock.calls).toEqual([[false], [true]]);
});
