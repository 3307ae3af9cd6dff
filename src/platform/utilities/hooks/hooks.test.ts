/*
 * Draws the hooks outside any component and checks how they follow their source: a subject, a
 * stream, a timer or the phone's network. Changes that should redraw a hook are wrapped in `act`,
 * so that the result is current when it's read.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { BehaviorSubject, Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { useBehaviorSubject } from './useBehaviorSubject';
import { useInterval } from './useInterval';
import { useNetworkStatus } from './useNetworkStatus';
import { useObservable } from './useObservable';

test("`useBehaviorSubject` follows the subject's value while it is drawn", () => {
  const subject = new BehaviorSubject(1);
  const { result, unmount } = renderHook(() => useBehaviorSubject(subject));
  expect(result.current[0]).toBe(1);

  act(() => subject.next(2));
  expect(result.current[0]).toBe(2);

  unmount();
  // A subscription that remained would keep the subject observed after the hook is gone.
  expect(subject.observed).toBe(false);
});

test("`useObservable` outlives a failure, and never shows another stream's value", () => {
  const [first, second] = [new Subject<string>(), new Subject<string>()];
  const { result, rerender } = renderHook(useObservable<string>, { initialProps: first });
  expect(result.current).toBeUndefined();

  act(() => first.next('Maya'));
  // An error ends the stream for good, but the last value remains until another stream is passed.
  act(() => first.error(new Error('lost')));
  expect(result.current).toBe('Maya');

  rerender(second);
  expect(result.current).toBeUndefined();
});

test('`useInterval` keeps its beat with a new callback, and stops with null', () => {
  vi.useFakeTimers();
  const ticks: string[] = [];
  const initialProps: { name: string; delay: number | null } = { name: 'first', delay: 100 };
  const { rerender } = renderHook(({ name, delay }) => useInterval(() => ticks.push(name), delay), {
    initialProps,
  });

  vi.advanceTimersByTime(150);
  // Comes in the middle of a beat. The next tick is due at 200 ms, and if the new callback
  // restarted the interval, it would only come at 250, after the next step.
  rerender({ name: 'second', delay: 100 });
  vi.advanceTimersByTime(50);
  rerender({ name: 'third', delay: null });
  vi.advanceTimersByTime(1000);

  expect(ticks).toEqual(['first', 'second']);
});

test('`useNetworkStatus` follows the phone', async () => {
  const { result } = renderHook(useNetworkStatus);
  // The status can be undefined at first, so the test waits for it before going offline.
  await waitFor(() => expect(result.current?.isInternetReachable).toBe(true));

  act(simulatedPhone.network.goOffline);

  expect(result.current?.isInternetReachable).toBe(false);
});
