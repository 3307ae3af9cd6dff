/*
 * Checks which periods a date range covers, and how refreshes and waits on a silo behave against a
 * time limit. The period tests are plain calls with dates. The others use a silo whose loads take
 * a set time and return 1, 2, 3 and so on, so the number shows which load an answer came from.
 * They run on fake timers, so a load or a limit ends only when the test advances the clock.
 */
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { createRelativeTimeDay, printRelativeTime } from '#platform/relative-time';
import { createDataSilo } from '#platform/silo';
import { sleep } from '#platform/utilities';

import {
  ActivityDataSiloRefreshError,
  createRelativeTimesToInvalidate,
  dataSiloMetrics,
  refreshWithTimeLimit,
  waitForNextSiloLoad,
  waitForSiloData,
} from '../index';

describe('the periods to invalidate', () => {
  const between = (from: string, to: string, zone?: string) =>
    createRelativeTimesToInvalidate(
      DateTime.fromISO(from, { zone }),
      DateTime.fromISO(to, { zone }),
    )?.map(printRelativeTime);

  // Days count by date, not by hours: the first range lasts 26 hours but touches three dates. 31
  // December 2024 and 1 January 2025 share the week 2025-W01, so it's listed once beside two
  // months. Equal ends are a valid range of one moment; a reversed or unreadable one gives null,
  // which arrives here as undefined.
  test.each([
    [
      '2024-03-10T23:00',
      '2024-03-12T01:00',
      '2024-03-10 2024-03-11 2024-03-12 2024-W10 2024-W11 2024-03',
    ],
    ['2024-12-31T10:00', '2025-01-01T00:00', '2024-12-31 2025-01-01 2025-W01 2024-12 2025-01'],
    ['2025-06-13T10:00', '2025-06-13T10:00', '2025-06-13 2025-W24 2025-06'],
    ['2025-06-13T10:00', '2025-06-13T09:00', undefined],
    ['never', '2025-06-13T09:00', undefined],
  ])('from %s to %s', (from, to, expected) => {
    expect(between(from, to)?.join(' ')).toBe(expected);
  });

  // On 8 September 2024 the clocks in Santiago went from midnight to 01:00. Steps of a day in that
  // zone would go from 01:00 to 01:00, pass the end at 00:30 and lose the 9th.
  test('include the first hour of the day after one that had no midnight', () => {
    expect(between('2024-09-08T12:00', '2024-09-09T00:30', 'America/Santiago')).toContain(
      '2024-09-09',
    );
  });

  test('of two years', () => {
    // With the leap day of 2024 the ends lie 731 days apart, which makes 732 dates. The weeks run
    // from Monday 12 June 2023 to Monday 9 June 2025, 104 steps and so 105 weeks, and the months
    // are 24 and one more.
    expect(between('2023-06-13', '2025-06-13')).toHaveLength(732 + 105 + 25);
  });
});

/** Each load takes the given time, and brings the next number. */
function createCountingSilo(loadMs: number) {
  let loads = 0;
  const loadData = async () => {
    await sleep(loadMs);
    return { type: 'Success', data: (loads += 1), expirationDate: null } as const;
  };
  return createDataSilo<string, number>({ buildKey: String, loadData }, 'Count', dataSiloMetrics);
}

describe('with a clock', () => {
  beforeEach(() => void vi.useFakeTimers());

  const refresh = (silo: ReturnType<typeof createCountingSilo>) =>
    refreshWithTimeLimit(
      silo,
      'today',
      () =>
        new ActivityDataSiloRefreshError('ActivitySummary', createRelativeTimeDay(DateTime.now())),
    );

  test('a refresh in time answers its outcome', async () => {
    const outcome = refresh(createCountingSilo(29_000));
    await vi.advanceTimersByTimeAsync(29_000);
    expect(await outcome).toEqual({ type: 'Success', data: 1 });
  });

  test('a slow refresh fails after 30 seconds, and still fills the silo', async () => {
    const silo = createCountingSilo(31_000);
    // The catch is attached before the clock moves, or the rejection at 30 seconds would be
    // unhandled while the test is still advancing to 31.
    const failure = refresh(silo).catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(31_000);

    expect(await failure).toMatchObject({
      name: 'ActivityDataSiloRefreshError',
      dataSiloName: 'ActivitySummary',
      message:
        'Failure to resolve refresh in ActivitySummary (2025-06-13) after 30000 milliseconds',
    });
    // The load ended one second after the limit, and its result was cached all the same.
    expect(silo.getCachedData('today')).toBe(1);
  });

  // The first load has put 1 in the cache and the second, which will bring 2, is running when the
  // wait begins. One wait takes the cached 1 at once; the other passes over it.
  test.each([
    ['data', waitForSiloData, 1],
    ['the next load', waitForNextSiloLoad, 2],
  ])('a wait for %s, with data cached and a load under way', async (_, wait, data) => {
    const silo = createCountingSilo(100);
    void silo.refresh('today');
    await vi.advanceTimersByTimeAsync(100);
    void silo.refresh('today');

    const outcome = wait(silo, 'today', 1000);
    await vi.advanceTimersByTimeAsync(1000);
    expect(await outcome).toEqual({ type: 'Success', data });
  });

  test.each([waitForSiloData, waitForNextSiloLoad])(
    'a wait loads nothing, ends with null and leaves no listener (%#)',
    async (wait) => {
      const silo = createCountingSilo(100);
      const outcome = wait(silo, 'today', 1000);
      await vi.advanceTimersByTimeAsync(1000);
      // Nobody refreshes the silo, so a wait that started a load itself would get 1 after 100
      // milliseconds instead of null.
      expect(await outcome).toBeNull();

      const events: string[] = [];
      silo.addEventListener(({ type }) => events.push(type));
      void silo.refresh('today');
      expect(events).toEqual(['Refresh']);
    },
  );
});
