/*
 * Checks the hooks and helpers that decide what a biometrics page shows and what it measures: its
 * period, today's date, its page metrics, its error page and a debug override. The hooks run
 * through renderHook, while the simulated phone supplies the clock, the application state, the
 * recorded metrics and the log. A date test moves the clock first and then brings the application
 * to the front, because the hooks read the time at that moment. The metrics tests feed page states
 * in through an effect, as a screen would, and then read back what was recorded.
 */
import { act, renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { describe, expect, test, vi } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import {
  DebugStaticStateControl,
  resolvePageErrorType,
  useBivoPageMetrics,
  useDebugState,
  useLandingTimeWindow,
  useMidnightRolloverLocalDateRefresh,
  type PageState,
} from '../index';

const { appState, clock, log, metrics } = simulatedPhone;

describe("a page's period", () => {
  // The parameters are unknown on purpose, so that a row can pass a period or a time that the hook
  // can't read.
  const open = (timeGranularity: unknown, referenceTime: unknown) => {
    const page = renderHook(useLandingTimeWindow, {
      initialProps: { timeGranularity, referenceTime },
    });
    const shown = () => {
      const { granularity, startTime } = page.result.current.timeWindow;
      return `${granularity} ${startTime.toISODate()}`;
    };
    return { ...page, shown };
  };

  // The phone starts on Friday 13 June. A day window on the 13th holds the present and moves to
  // the 14th, whereas one on the 12th was in the past already and stays. The week from Monday 9
  // June is built anew around the 14th and starts on the same Monday. "Y" and "yesterday" are both
  // unreadable, so that page opens on the present day and moves along with it.
  test.each([
    ['D', '2025-06-13T10:00', 'D 2025-06-14'],
    ['W', '2025-06-13T10:00', 'W 2025-06-09'],
    ['D', '2025-06-12T10:00', 'D 2025-06-12'],
    ['Y', 'yesterday', 'D 2025-06-14'],
  ])('%s at %s is %s after midnight', (granularity, time, later) => {
    const { shown } = open(granularity, time);
    act(() => {
      appState.set('background');
      clock.set('2025-06-14T00:01');
      appState.set('active');
    });
    expect(shown()).toBe(later);
  });

  test('is another one when the page in front is opened anew', () => {
    // Kept in a variable because the hook compares parameters by identity: passing this same
    // object again is an ordinary render, not a new opening.
    const lastWeek = { timeGranularity: 'W', referenceTime: '2025-06-05T10:00' };
    const { result, rerender, shown } = open('D', '2025-06-13T10:00');
    rerender(lastWeek);
    expect(shown()).toBe('W 2025-06-02');

    // The user's own choice has to survive a render with the same object. The copy made by the
    // spread below has equal contents but another identity, so it counts as a new opening and
    // leads back to the week of 2 June.
    act(() => result.current.setTimeWindow(createTimeWindow('M')));
    rerender(lastWeek);
    expect(shown()).toBe('M 2025-06-01');
    rerender({ ...lastWeek });
    expect(shown()).toBe('W 2025-06-02');
  });
});

describe('today', () => {
  // Fake timers must be in place before the hook mounts, since its effect sets the first midnight
  // timer at once.
  function showToday(now: string) {
    vi.useFakeTimers();
    clock.set(now);
    return renderHook(useMidnightRolloverLocalDateRefresh);
  }
  const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
  const comeBack = (whileAway: () => void) =>
    act(async () => {
      appState.set('background');
      whileAway();
      appState.set('active');
    });

  // In the phone's zone 26 October has 25 hours. The first timer fires after one hour, at 0:00 on
  // the 26th, and sets the next one from the real end of that day. One millisecond before 25 hours
  // have passed it's still the 26th; a fixed step of 24 hours would come an hour early.
  test('moves at each midnight, also at the end of a day of 25 hours', async () => {
    const { result, unmount } = showToday('2025-10-25T23:00');
    await wait(ONE_HOUR_MS);
    expect(result.current.toISODate()).toBe('2025-10-26');
    await wait(25 * ONE_HOUR_MS - 1);
    expect(result.current.toISODate()).toBe('2025-10-26');
    await wait(1);
    expect(result.current.toISODate()).toBe('2025-10-27');

    unmount();
    // The hook has a timer pending for as long as it is mounted, so zero shows that its cleanup
    // cleared it.
    expect(vi.getTimerCount()).toBe(0);
  });

  test('moves when the phone has slept through midnight, and only then', async () => {
    const { result } = showToday('2025-06-13T15:00');
    const friday = result.current;
    await comeBack(() => clock.jump(ONE_HOUR_MS));
    // Compared by identity, because a new object for the same day would make the hooks that depend
    // on it take it for a new date.
    expect(result.current).toBe(friday);

    await comeBack(() => clock.jump(ONE_DAY_MS));
    expect(result.current.toISODate()).toBe('2025-06-14');
  });

  test('is still today after a flight to the west', async () => {
    const { result } = showToday('2025-06-13T01:00');
    await comeBack(() => {
      clock.jump(12 * ONE_HOUR_MS);
      clock.setTimeZone('America/New_York');
    });
    // From a home zone more than an hour ahead of New York, the 01:00 held at the start falls on
    // 12 June there. Converting to the local zone shows whether the hook has replaced it.
    expect(result.current.toLocal().toISODate()).toBe('2025-06-13');
  });
});

describe('page metrics', () => {
  function showPage(first: PageState) {
    return renderHook(
      ({ state, visit }) => {
        const page = useBivoPageMetrics('Workout', visit, true);
        const { reportPageState } = page;
        // The effect depends on the callback too, so a new visit reports its arrival even when the
        // state hasn't changed.
        useEffect(() => reportPageState(state), [reportPageState, state]);
        return page;
      },
      { initialProps: { state: first, visit: 'run' } },
    );
  }
  // Success rates are also recorded as 0 for what didn't happen, so only those of 1 are kept.
  // Latencies stay whatever their value, and get a prefix that tells them from the counts.
  const counted = () =>
    metrics
      .list()
      .filter(({ metric, value }) => metric === 'Latency' || value === 1)
      .map(({ methodName }) => methodName.replace('PageMetrics.Workout.', 'time of '));

  // The first state is the arrival and each later one a transition. A load that ends in "Error"
  // gives no time, even if "Ready" follows. A load after "Ready" is timed as "loading", not as
  // "arrivalLoading".
  test.each<[PageState, PageState[], string[]]>([
    ['Error', [], ['arrivalError', 'error']],
    ['Loading', ['Ready'], ['arrivalLoading', 'time of arrivalLoading']],
    ['Loading', ['Error', 'Ready'], ['arrivalLoading', 'error']],
    ['Ready', ['Loading', 'Ready'], ['arrivalReady', 'time of loading']],
  ])('%s, then %j', (first, later, expected) => {
    const { rerender } = showPage(first);
    for (const state of later) rerender({ state, visit: 'run' });
    expect(counted()).toEqual(expected);
  });

  test('the same state counts once, and again for a new visit', () => {
    const { result, rerender } = showPage('Ready');
    // The visit and the state are those of the last report, so this call neither counts nor logs.
    result.current.reportPageState('Ready');
    result.current.reportPullToRefresh();
    rerender({ state: 'Ready', visit: 'swim' });

    expect(counted()).toEqual(['arrivalReady', 'pullToRefresh', 'arrivalReady']);
    // One 0 for each of the two arrivals, which counted() leaves out.
    expect(metrics.values('arrivalError', 'SuccessRate')).toEqual([0, 0]);
    expect(log.messages({ tag: 'BivoPageMetrics' })).toEqual([
      'Workout: Arrival to page state: Ready',
      'Workout: Resetting page state to Uninitialized',
      'Workout: Arrival to page state: Ready',
    ]);
  });
});

// Data comes first and hides even a failure. Without data, an unreachable network yields its own
// error although nothing has failed yet.
test.each([
  [{ isInternetReachable: false }, true, true, undefined],
  [{ isInternetReachable: false }, false, false, 'ConnectionError'],
  [{ isInternetReachable: true }, false, true, 'GenericError'],
  [undefined, false, true, 'GenericError'],
  [undefined, false, false, undefined],
])('network %j, data %s, failed %s: %s', (network, hasData, isError, expected) => {
  expect(resolvePageErrorType(network, hasData, isError)).toBe(expected);
});

test('an override that one screen sets shows on another', () => {
  // The value lives in the control that both hooks share. They are rendered apart, so the second
  // can only learn of 82 through it.
  const control = new DebugStaticStateControl(0);
  const controls = renderHook(() => useDebugState(control));
  const page = renderHook(() => useDebugState(control));
  act(() => controls.result.current[1](82));
  expect(page.result.current[0]).toBe(82);
});
