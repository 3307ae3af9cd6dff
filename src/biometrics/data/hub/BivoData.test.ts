/*
 * Exercises the hub through its public functions, with sources whose states the tests set.
 * Listeners are added before or after a source registers, and `watched` then shows which of them
 * the source holds, and in which order. The hook is tested on the same path: a source's state
 * passes through the hub into a rendered hook, and the tests note each draw. The last test guards
 * what the room loads.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { RelativeTimeDay } from '#platform/relative-time';
import { range } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { roomsLoadedBy } from '#simulator/testing';

import { BivoData, resetBivoData } from '../index';
import { available, createSource, startWithActivitySource, withScore } from './hub.fixtures';

const { summaryData, workoutData } = BivoData.activityData;
const june = (day: number): RelativeTimeDay => ({ granularity: 'D', year: 2025, month: 6, day });

// The hub's slots belong to the module, so without this a source or a waiting listener from one
// test would reach the next.
beforeEach(resetBivoData);

describe('listeners that come before their source', () => {
  test('are attached in their order, unless they have left, and each kind waits for its own', () => {
    const [activity, sleep] = [createSource(), createSource()];
    const leave = summaryData.addListener(june(13), vi.fn());
    workoutData.addListener('run', vi.fn());
    // The second pair of parentheses calls the returned function, so this listener leaves the
    // queue before a source comes.
    summaryData.addListener(june(11), vi.fn())();
    summaryData.addListener(june(12), vi.fn());
    BivoData.sleepData.addListener(june(10), vi.fn());

    activity.registerForActivity();
    expect(activity.watched()).toEqual(['2025-06-13', 'run', '2025-06-12']);
    leave();
    expect(activity.watched()).toEqual(['run', '2025-06-12']);
    BivoData.sleepData.initialize(sleep);
    expect(sleep.watched()).toEqual(['2025-06-10']);

    // Counting happens before attaching, so the listener for the 11th counts too: three are added,
    // though the source only ever sees two.
    expect(simulatedPhone.metrics.values('activitySummaryListenerAdded', 'Count')).toHaveLength(3);
    expect(simulatedPhone.metrics.values('activityWorkoutListenerAdded', 'Count')).toEqual([1]);
    expect(simulatedPhone.metrics.values('sleepSummaryListenerAdded', 'Count')).toEqual([1]);
  });

  test('may leave on hearing their first state', () => {
    const source = createSource();
    // The source calls this listener before it has returned its own stop function. The slot has to
    // remember that the listener left, and stop it afterwards.
    const leave = workoutData.addListener('run', () => leave());
    source.registerForActivity();
    expect(source.watched()).toEqual([]);
  });

  test('are not held up by one that throws', () => {
    const listener = vi.fn();
    workoutData.addListener('run', () => {
      throw new Error('No');
    });
    workoutData.addListener('run', listener);
    createSource().registerForActivity();
    expect(listener).toHaveBeenCalledOnce();
  });

  test('are dropped by a reset', () => {
    const leave = workoutData.addListener('run', vi.fn());
    expect(startWithActivitySource().watched()).toEqual([]);
    // Leaving after a reset must do no harm: the listener is no longer queued and has nothing to
    // detach.
    leave();
  });
});

test('a second source serves only those who come after it', () => {
  const [first, second] = [createSource(), createSource()];
  workoutData.addListener('early', vi.fn());
  first.registerForActivity();
  second.registerForActivity();
  workoutData.addListener('late', vi.fn());
  expect([first.watched(), second.watched()]).toEqual([['early'], ['late']]);
});

describe('a screen', () => {
  test("follows its key, never shows another key's figures, and lets go", () => {
    const source = createSource();
    source.answer('2025-06-13', withScore(40));
    // Notes the state at every draw, even one that React discards, while the set folds repeated
    // draws into one entry.
    const frames = new Set<string>();
    const { rerender, unmount, result } = renderHook(
      (day) => {
        const state = summaryData.use(june(day));
        frames.add(`${day} ${state.type}`);
        return state;
      },
      { initialProps: 13 },
    );

    act(source.registerForActivity);
    rerender(13);
    expect(result.current).toEqual({ type: 'Success', data: withScore(40) });

    rerender(12);
    expect(source.watched()).toEqual(['2025-06-12']);
    const error = new Error('No');
    act(() => source.tell('2025-06-12', { type: 'Error', data: null, error }));
    expect(result.current).toEqual({ type: 'Error', data: null, error });
    // A "12 Success" here would mean that the figures of the 13th were drawn under the 12th.
    expect([...frames]).toEqual(['13 Loading', '13 Success', '12 Loading', '12 Error']);
    // One listener for each of the two days: drawing again with the same key must not subscribe
    // again.
    expect(simulatedPhone.metrics.values('activitySummaryListenerAdded', 'Count')).toHaveLength(2);

    unmount();
    expect(source.watched()).toEqual([]);
  });

  test('of a hundred is drawn once for a change, and only if its own figures have changed', () => {
    const source = startWithActivitySource();
    // Each call builds new objects, so the unchanged score of 9 is equal by content only, not by
    // identity.
    const scores = (light: number) => ({
      lightActivityScore: available(light),
      intenseActivityScore: available(9),
    });
    source.answer('run', scores(1));

    const drawn: number[] = [];
    for (const card of range(0, 100)) {
      renderHook(() => {
        drawn.push(card);
        return workoutData.use('run', (workout) =>
          card < 50 ? workout.lightActivityScore : workout.intenseActivityScore,
        );
      });
    }

    // Drops the draws from mounting, so that only those caused by the change are counted.
    drawn.length = 0;
    act(() => source.answer('run', scores(2)));
    // The light score goes from 1 to 2, so cards 0 to 49 are drawn once each. Cards 50 to 99
    // select the intense score, which is still 9, and stay as they are.
    expect(drawn).toEqual(range(0, 50));
  });
});

test('the room loads no graph, no part of the kit and no insight', () => {
  const rooms = roomsLoadedBy('#biometrics/data');
  // Shows that the list is filled, since an empty one would pass the next check.
  expect(rooms).toContain('#platform/metrics');
  expect(
    rooms.filter((room) => !/^#(native|core\/|platform\/|connectivity\/sync-state)/.test(room)),
  ).toEqual([]);
});
