/*
 * Exercises the loader hook against a simulated phone whose network, app state and signed-in
 * person can be switched. A wrapper supplies the page's focus, and a hand-driven `load` leaves
 * every request pending until the test settles it by its index. The tests can thus settle requests
 * out of order or late, then compare the value, the error and the loading flag with the number of
 * requests made. Those about repeats use fake timers, so an hour of waiting passes at once.
 */
import { act, renderHook } from '@testing-library/react';
import { createElement, useEffect, useState, type PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { useAsyncLoader } from './useAsyncLoader';

const { appState, network } = simulatedPhone;
/**
 * Set by the effect in `Page`, so it can be called once a loader has been rendered.
 */
let setInFront: (isInFront: boolean) => void;

function Page({ children }: PropsWithChildren) {
  const [isInFront, setIsInFront] = useState(true);
  // `void` keeps the effect from returning the setter, which React would otherwise call as the
  // effect's cleanup.
  useEffect(() => void (setInFront = setIsInFront), []);
  return createElement(PageFocusContext, { value: isInFront }, children);
}

/** Starts a loader whose answers the test controls. */
async function startLoader() {
  // Entries are added and never removed, so the index is the order of the requests, and the length
  // is the number made so far.
  const loads: { resolve: (value: string) => void; reject: (error: Error) => void }[] = [];
  const load = () =>
    new Promise<string>((resolve, reject) => {
      loads.push({ resolve, reject });
    });
  // `load` is created outside the render callback, because the hook starts anew whenever its
  // identity changes.
  const { result } = renderHook(() => useAsyncLoader(load, 'default'), { wrapper: Page });
  await act(async () => {});
  return {
    count: () => loads.length,
    // The tuple holds the value, the error's message, and whether the status is "loading".
    shown: () => [
      result.current.value,
      result.current.error?.message,
      result.current.status === 'loading',
    ],
    reload: () => act(result.current.reload),
    reloadWithoutSpinner: () => act(result.current.reloadWithoutSpinner),
    // Settling a promise a second time has no effect, and neither does an index without a request.
    answer: (load: number, value: string) => act(async () => loads[load]?.resolve(value)),
    fail: (load: number) => act(async () => loads[load]?.reject(new Error('gone'))),
  };
}

test('a failed load shows the default, and the next one begins anew', async () => {
  const { shown, fail, reload, answer } = await startLoader();
  expect(shown()).toEqual(['default', undefined, true]);
  await fail(0);
  expect(shown()).toEqual(['default', 'gone', false]);

  // `reload` drops the earlier outcome, so the error disappears before the second answer arrives.
  reload();
  expect(shown()).toEqual(['default', undefined, true]);
  await answer(1, 'milk');
  expect(shown()).toEqual(['milk', undefined, false]);
});

test('of two loads the newest counts, though the older one ends last', async () => {
  const { shown, reload, answer } = await startLoader();
  reload();
  await answer(1, 'new');
  // Request 0 belongs to a question that the reload has replaced, so its answer is ignored.
  await answer(0, 'old');
  expect(shown()).toEqual(['new', undefined, false]);
});

test('without a spinner, what was shown stays until the answer is there, and if it fails', async () => {
  const { shown, reloadWithoutSpinner, answer, fail } = await startLoader();
  // If nothing was shown before, a failure is reported.
  reloadWithoutSpinner();
  await fail(1);
  expect(shown()).toEqual(['default', 'gone', false]);

  // The earlier outcome is an error here, so the answer replaces it. The next reload starts from a
  // success, which outlasts the failure of request 3.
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
      // This records each render, even one that React repeats at once because the hook sets its
      // state while drawing. A single frame with the wrong value would be found.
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

test('what has failed is loaded again as soon as the network is back', async () => {
  const { shown, answer, fail, reloadWithoutSpinner, count } = await startLoader();
  act(network.goOffline);
  await fail(0);
  act(network.goOnline);
  // The shown outcome was an error, so the network's return clears it and the status is "loading"
  // again. Further down, where "milk" is shown, the same event keeps the value.
  expect(shown()).toEqual(['default', undefined, true]);
  await answer(1, 'milk');

  // A failure that stays hidden behind the last answer is repeated, too.
  act(network.goOffline);
  reloadWithoutSpinner();
  await fail(2);
  act(network.goOnline);
  expect(shown()).toEqual(['milk', undefined, false]);
  await answer(3, 'bread');
  expect(shown()).toEqual(['bread', undefined, false]);

  // Nothing is missing any more, so this return of the network adds no fifth request.
  act(network.goOffline);
  act(network.goOnline);
  expect(count()).toBe(4);
});

test('a network that is back before the failure is told brings the answer at once', async () => {
  const { shown, answer, fail, reloadWithoutSpinner, count } = await startLoader();
  await answer(0, 'milk');
  act(network.goOffline);
  reloadWithoutSpinner();
  // Request 1 is still pending, yet the network's return already starts request 2. The failure of
  // request 1 then comes too late to count.
  act(network.goOnline);
  await fail(1);
  expect(count()).toBe(3);
  await answer(2, 'bread');
  expect(shown()).toEqual(['bread', undefined, false]);
});

test('a service that fails with a network is asked again, ever later, and anew without one before', async () => {
  vi.useFakeTimers();
  const { shown, answer, fail, count } = await startLoader();
  const wait = (minutes: number) => act(() => vi.advanceTimersByTimeAsync(minutes * ONE_MINUTE_MS));
  // Counts the requests made in a period in which all fail. The newest is rejected every half
  // minute, so two minutes take four steps. Rejecting one that has already failed changes nothing.
  const countFor = async (minutes: number) => {
    const before = count();
    for (let half = 0; half < 2 * minutes; half++) {
      await wait(1 / 2);
      await fail(count() - 1);
    }
    return count() - before;
  };

  await fail(0);
  expect(await countFor(2)).toBe(1);
  expect(shown()).toEqual(['default', 'gone', false]);
  expect(await countFor(60)).toBeLessThan(8);

  act(network.goOffline);
  expect(await countFor(60)).toBe(0);
  // A repeat caused by the network sets the count of repeats back to 0, so the next wait is as
  // short as the first.
  act(network.goOnline);
  await fail(count() - 1);
  expect(await countFor(2)).toBe(1);

  await wait(5);
  // This has to reach a pending request, because a promise that was already rejected would ignore
  // the value.
  await answer(count() - 1, 'milk');
  const asked = count();
  await wait(60);
  expect([shown(), count()]).toEqual([['milk', undefined, false], asked]);
});

test('while another page is in front nothing is asked again, and on the return what is due', async () => {
  vi.useFakeTimers();
  const { fail, count } = await startLoader();
  await fail(0);
  act(() => setInFront(false));
  await act(() => vi.advanceTimersByTimeAsync(10 * ONE_MINUTE_MS));
  act(network.goOffline);
  act(network.goOnline);
  expect(count()).toBe(1);

  // Both the elapsed time and the network made a repeat due, but one cause is kept at a time, so
  // the return makes one request, not two.
  act(() => setInFront(true));
  expect(count()).toBe(2);
  await fail(1);
  // No time has passed since the failure, so nothing is due, and merely changing pages asks
  // nothing.
  act(() => setInFront(false));
  act(() => setInFront(true));
  expect(count()).toBe(2);
});

test('in the background nothing is asked again, and a visit begins with all that has failed', async () => {
  vi.useFakeTimers();
  const { fail, count } = await startLoader();
  await fail(0);
  act(() => appState.set('background'));
  await act(() => vi.advanceTimersByTimeAsync(10 * ONE_MINUTE_MS));
  expect(count()).toBe(1);

  act(() => appState.set('active'));
  expect(count()).toBe(2);
  await fail(1);
  // Unlike a change of pages, coming back to the application is itself a cause, so request 2
  // starts without any wait.
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  expect(count()).toBe(3);
});

test('another person has a question of their own, and never sees the last answer', async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { shown, answer, reloadWithoutSpinner } = await startLoader();
  await answer(0, "Maya's");
  // Leaves request 1 pending across the change of person, so that its late answer can be tested.
  reloadWithoutSpinner();

  await act(() => Authentication.setCurrentPersonId('person-theo'));

  expect(shown()).toEqual(['default', undefined, true]);
  // The change of person has begun a new round with request 2, so this answer matches no current
  // question.
  await answer(1, "Maya's, late");
  expect(shown()).toEqual(['default', undefined, true]);
  await answer(2, "Theo's");
  expect(shown()).toEqual(["Theo's", undefined, false]);
});
