import { act, renderHook, waitFor } from '@testing-library/react';
import { BehaviorSubject, Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { useAsyncLoader } from './useAsyncLoader';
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
  expect(subject.observed).toBe(false);
});

test("`useObservable` outlives a failure, and never shows another stream's value", () => {
  const [first, second] = [new Subject<string>(), new Subject<string>()];
  const { result, rerender } = renderHook(useObservable<string>, { initialProps: first });
  expect(result.current).toBeUndefined();

  act(() => first.next('Maya'));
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
  rerender({ name: 'second', delay: 100 });
  vi.advanceTimersByTime(50);
  rerender({ name: 'third', delay: null });
  vi.advanceTimersByTime(1000);

  expect(ticks).toEqual(['first', 'second']);
});

test('`useNetworkStatus` follows the phone', async () => {
  const { result } = renderHook(useNetworkStatus);
  await waitFor(() => expect(result.current?.isInternetReachable).toBe(true));

  act(simulatedPhone.network.goOffline);

  expect(result.current?.isInternetReachable).toBe(false);
});

/** Each load is answered by hand. */
function startLoader() {
  const loads: { resolve: (value: string) => void; reject: (error: Error) => void }[] = [];
  const load = () =>
    new Promise<string>((resolve, reject) => {
      loads.push({ resolve, reject });
    });
  const { result } = renderHook(() => useAsyncLoader(load, 'default'));
  return {
    shown: () => [
      result.current.value,
      result.current.error?.message,
      result.current.status === 'loading',
    ],
    reload: () => act(result.current.reload),
    reloadWithoutSpinner: () => act(result.current.reloadWithoutSpinner),
    answer: (load: number, value: string) => act(async () => loads[load]?.resolve(value)),
    fail: (load: number) => act(async () => loads[load]?.reject(new Error('gone'))),
  };
}

test('a failed load shows the default, and the next one begins anew', async () => {
  const { shown, fail, reload, answer } = startLoader();
  expect(shown()).toEqual(['default', undefined, true]);
  await fail(0);
  expect(shown()).toEqual(['default', 'gone', false]);

  reload();
  expect(shown()).toEqual(['default', undefined, true]);
  await answer(1, 'milk');
  expect(shown()).toEqual(['milk', undefined, false]);
});

test('of two loads the newest counts, though the older one ends last', async () => {
  const { shown, reload, answer } = startLoader();
  reload();
  await answer(1, 'new');
  await answer(0, 'old');
  expect(shown()).toEqual(['new', undefined, false]);
});

test('without a spinner, what was shown stays until the answer is there, and if it fails', async () => {
  const { shown, reloadWithoutSpinner, answer, fail } = startLoader();
  // Before anything was shown, a failure is one.
  reloadWithoutSpinner();
  await fail(1);
  expect(shown()).toEqual(['default', 'gone', false]);

  reloadWithoutSpinner();
  await answer(2, 'milk');
  reloadWithoutSpinner();
  expect(shown()).toEqual(['milk', undefined, false]);
  await fail(3);
  expect(shown()).toEqual(['milk', undefined, false]);
});

test('the answer of one load never shows for another', async () => {
  const [ofMaya, ofJonas] = [async () => 'Maya', async () => 'Jonas'];
  const seen: unknown[] = [];
  const { rerender } = renderHook(
    (load) => {
      const { value } = useAsyncLoader(load);
      seen.push([load, value]);
    },
    { initialProps: ofMaya },
  );
  await act(async () => {});
  rerender(ofJonas);
  await act(async () => {});
  expect(seen).toContainEqual([ofJonas, 'Jonas']);
  expect(seen).not.toContainEqual([ofJonas, 'Maya']);
});
