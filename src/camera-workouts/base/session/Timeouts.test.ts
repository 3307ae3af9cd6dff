/*
 * Checks with Vitest's fake clock that named timers ring on time, can be cancelled alone or
 * together, and are refused after disposal.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { AiwLogger } from '#camera-workouts/vocabulary';

import { createTimeouts } from './Timeouts';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('timers ring until they are cancelled, and none outlasts the workout', () => {
  const timeouts = createTimeouts({ logger: AiwLogger });
  const rung: string[] = [];
  const ring = (name: string) => () => void rung.push(name);

  timeouts.setTimeout('once', ring('once'), 10);
  timeouts.setTimeout('cancelled', ring('cancelled'), 10)();
  const stop = timeouts.setInterval('often', ring('often'), 10);
  // In 25 ms, the 10 ms interval rings at 10 and 20, and the timeout once at 10. The second 25 ms
  // add nothing, as the interval has been stopped.
  vi.advanceTimersByTime(25);
  stop();
  vi.advanceTimersByTime(25);
  expect(rung).toEqual(['once', 'often', 'often']);

  timeouts.setTimeout('late', ring('late'), 10);
  timeouts.setInterval('late', ring('late'), 10);
  timeouts.clearAll();
  expect(vi.getTimerCount()).toBe(0);

  timeouts.dispose();
  // The trailing call shows that even a refused timer returns a function that can be called.
  timeouts.setTimeout('too late', ring('too late'), 10)();
  timeouts.setInterval('too late', ring('too late'), 10);
  expect(vi.getTimerCount()).toBe(0);
});
