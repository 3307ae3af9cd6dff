/*
 * Checks how a loaded sleep summary's time is compared with the stored one, and what subscribers
 * then hear. The detections share one stored time and one event manager, so the order of calls
 * decides which time counts as a change. The tests read the store directly as well, since a time
 * can be stored without an event.
 */
import { DateTime } from 'luxon';
import { expect, onTestFinished, test } from 'vitest';

import { KeyValueStore } from '#native';
import { createRelativeTimeDay } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import {
  dailySleepSummaryNubixTimeStringToLastModifiedTime as toTime,
  forgetDailySleepSummaryTimestamp,
  handleDailySleepSummaryTimestampChanges,
  sleepEventsManager,
  type TodaySleepSummaryRefreshed,
} from '../index';

const KEY = 'SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME';
/**
 * Written just as toISO prints a UTC time, so the stored text can be compared as it is.
 */
const [EARLY, LATE] = ['2025-06-13T05:00:00.000Z', '2025-06-13T07:00:00.000Z'];

const loaded = (time: string | null, daysAgo = 0) =>
  handleDailySleepSummaryTimestampChanges(
    createRelativeTimeDay(DateTime.now().minus({ days: daysAgo })),
    toTime(time),
  );

function listen(subscriber?: () => void) {
  const events: TodaySleepSummaryRefreshed[] = [];
  // The manager outlives a single test, so the subscription ends with the test that made it.
  onTestFinished(
    sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_, event) => {
      // Noted before the subscriber runs, so that one that throws has still recorded its event.
      events.push(event);
      subscriber?.();
    }),
  );
  return { events, flags: () => events.map((event) => event.isLastModifiedTimeModified) };
}

test('only a later time than any before is a change', async () => {
  const { events, flags } = listen();
  for (const time of [EARLY, EARLY, LATE, EARLY, null]) await loaded(time);

  expect(flags()).toEqual([true, false, true, false, false]);
  // The event carries the time that was loaded, even when the stored one is later.
  expect(events.map((event) => event.lastModifiedTime?.toISO()).slice(-2)).toEqual([
    EARLY,
    undefined,
  ]);
  expect(simulatedPhone.metrics.values('dispatch', 'Count')).toHaveLength(5);
  expect(simulatedPhone.metrics.values('sleepModification', 'Count')).toHaveLength(2);
});

test("another day's time is stored without an event", async () => {
  const { events } = listen();
  await loaded(LATE, 1);
  expect(await KeyValueStore.getItem(KEY)).toBe(LATE);
  expect(events).toEqual([]);
});

// LATE is stored first, and EARLY is then compared with it. Without turns both could read an empty
// store and both count as changes.
test('of overlapping detections the older time does not overwrite the newer', async () => {
  const { flags } = listen();
  await Promise.all([loaded(LATE), loaded(EARLY)]);
  expect(await KeyValueStore.getItem(KEY)).toBe(LATE);
  expect(flags()).toEqual([true, false]);
});

test("once it's forgotten the next person's older night is a change", async () => {
  const { flags } = listen();
  // Not awaited yet, so the removal is asked for while the check is under way. It queues behind
  // it, and the store ends up empty instead of holding LATE.
  const last = loaded(LATE);
  await forgetDailySleepSummaryTimestamp();
  await last;
  expect(await KeyValueStore.getItem(KEY)).toBeNull();

  await loaded(EARLY);
  expect(flags()).toEqual([true, true]);
});

test('a stored text that is no time counts as none', async () => {
  await KeyValueStore.setItem(KEY, 'last night');
  await loaded(EARLY);
  expect(await KeyValueStore.getItem(KEY)).toBe(EARLY);
});

// The refusal holds for one call. The failed attempt sends no event and stores nothing, so the
// second try finds the queue still working and EARLY still new: one flag, and it's true.
test.each(['getItem', 'setItem'])('a failing %s fails that one detection', async (operation) => {
  const { flags } = listen();
  simulatedPhone.steps.refuse(`KeyValueStore.${operation}`, 1);
  await expect(loaded(EARLY)).rejects.toThrow(operation);
  await loaded(EARLY);
  expect(flags()).toEqual([true]);
});

test('a subscriber that throws keeps the event from nobody', async () => {
  // The subscriber that throws comes first, so the second one hears the event only if the dispatch
  // carries on after the error.
  listen(() => {
    throw new Error('No');
  });
  const { flags } = listen();
  await loaded(EARLY);
  expect(flags()).toEqual([true]);
});
