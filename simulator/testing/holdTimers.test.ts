/*
 * Checks which timers stand still while the phone is in the background, and in what order overdue
 * ones come on the return. The application's intervals, sleeps and rxjs timers are held, while a
 * `setTimeout` of the test itself runs on. Each test notes what it hears in order, first with fake
 * timers and then, for a launched application, with real ones.
 */
import { renderHook } from '@testing-library/react';
import { firstValueFrom, timer } from 'rxjs';
import { expect, test, vi } from 'vitest';

import { onAppStateChange } from '#native';
import { sleep, useInterval } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { launch } from './launch';

const { appState, clock } = simulatedPhone;
const HOUR_MS = 3_600_000;

test('in the background no timer of the application runs, and what was due comes on the return', async () => {
  vi.useFakeTimers();
  const heard: string[] = [];
  onAppStateChange((state) => heard.push(state));
  const ticks = renderHook(() => useInterval(() => heard.push('tick'), 60_000));
  // This interval ends at once, so "never" must not turn up in any list below.
  renderHook(() => useInterval(() => heard.push('never'), 60_000)).unmount();
  void sleep(1000).then(() => heard.push('slept'));
  void firstValueFrom(timer(2000)).then(() => heard.push('timer'));

  appState.set('background');
  setTimeout(() => heard.push('the simulator'), HOUR_MS);
  await vi.advanceTimersByTimeAsync(HOUR_MS);
  // `splice(0)` also empties the list, so each check sees only what came since the last one.
  expect(heard.splice(0)).toEqual(['background', 'the simulator']);

  appState.set('active');
  await vi.advanceTimersByTimeAsync(0);
  // Sixty ticks fell due within the hour, but only one comes. The rest follow in the order in
  // which they were due: after 1, 2 and 60 seconds.
  expect(heard.splice(0)).toEqual(['active', 'slept', 'timer', 'tick']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard.splice(0)).toEqual(['tick']);

  appState.set('background');
  await vi.advanceTimersByTimeAsync(HOUR_MS);
  // The tick is overdue by now, but its component goes before the return, so it must not come at
  // all.
  ticks.unmount();
  appState.set('active');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual(['background', 'active']);
});

test('an iPhone does what is overdue before the application hears of its return', async () => {
  vi.useFakeTimers();
  simulatedPhone.platform.set('ios');
  const heard: string[] = [];
  onAppStateChange((state) => heard.push(state));
  renderHook(() => useInterval(() => heard.push('tick'), 60_000));

  appState.set('background');
  await vi.advanceTimersByTimeAsync(HOUR_MS);
  appState.set('active');
  // No time is advanced after the return, so the tick must have come within `appState.set` itself,
  // ahead of "active".
  expect(heard).toEqual(['background', 'tick', 'active']);
});

test('so it is for a launched application, and by the real clock', async () => {
  const launched = await launch(() => import('#platform/utilities'));
  const done = vi.fn();
  appState.set('background');
  void launched.sleep(1).then(done);

  await new Promise((resolve) => void setTimeout(resolve, 50));
  clock.jump(HOUR_MS);
  expect(done).not.toHaveBeenCalled();
  appState.set('active');
  await vi.waitFor(() => expect(done).toHaveBeenCalled());
});
