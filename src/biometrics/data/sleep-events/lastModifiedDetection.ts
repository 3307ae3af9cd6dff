import { DateTime } from 'luxon';

import { KeyValueStore } from '#native';
import { createMetrics } from '#platform/metrics';
import {
  printRelativeTime,
  relativeTimeContainsNow,
  type RelativeTime,
} from '#platform/relative-time';
import { createSerialQueue } from '#platform/utilities';

import { sleepEventsManager } from './sleepEventsManager';

const SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME = 'SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME';

const sleepEventsManagerMetrics = createMetrics({
  serviceName: 'sleepEventsManager',
  metrics: {
    previousSleepSummaryTimeFetch: ['ExecutionTime'],
    dispatch: ['ExecutionTime', 'Count'],
    sleepModification: ['Count'],
  },
});

const { recordCounter, startLatencyTimer, stopTimerAndRecordForegroundOnlyLatency } =
  sleepEventsManagerMetrics;

/** Checks run in turn. If two overlapped, the one with the older time could write last. */
const inTurn = createSerialQueue();

/**
 * Turns the service's time text into a time in UTC. Null if the text is missing or isn't a time.
 */
export function dailySleepSummaryNubixTimeStringToLastModifiedTime(
  text: string | null | undefined,
): DateTime | null {
  const time = text ? DateTime.fromISO(text, { zone: 'utc' }) : null;
  return time?.isValid ? time : null;
}

/** Stores the time if it is later than the stored one, and tells whether it was. */
async function checkAndSaveDailySleepSummaryTimestampChanges(time: DateTime): Promise<boolean> {
  const text = time.toISO();
  if (!text) return false;

  startLatencyTimer('previousSleepSummaryTimeFetch', text);
  const storedText = await KeyValueStore.getItem(SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME);
  stopTimerAndRecordForegroundOnlyLatency('previousSleepSummaryTimeFetch', false, text);

  const stored = dailySleepSummaryNubixTimeStringToLastModifiedTime(storedText);
  if (stored && time <= stored) return false;
  await KeyValueStore.setItem(SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME, text);
  return true;
}

/** Part of a sign-out and a change of person: an older night is news to the next person. */
export function forgetDailySleepSummaryTimestamp(): Promise<void> {
  return inTurn(() => KeyValueStore.removeItem(SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME));
}

/**
 * Call this when a daily summary has been loaded. It notes the summary's time, and tells
 * `sleepEventsManager` if it is today's. Rejects, without an event, when the storage fails.
 */
export async function handleDailySleepSummaryTimestampChanges(
  period: RelativeTime,
  lastModifiedTime: DateTime | null,
): Promise<void> {
  const isLastModifiedTimeModified =
    lastModifiedTime !== null &&
    (await inTurn(() => checkAndSaveDailySleepSummaryTimestampChanges(lastModifiedTime)));
  if (!relativeTimeContainsNow(period)) return;

  const key = printRelativeTime(period);
  startLatencyTimer('dispatch', key);
  recordCounter('dispatch', 'Count');
  if (isLastModifiedTimeModified) recordCounter('sleepModification', 'Count');

  const type = 'todaySleepSummaryRefreshed';
  sleepEventsManager.dispatch(type, { type, lastModifiedTime, isLastModifiedTimeModified });
  stopTimerAndRecordForegroundOnlyLatency('dispatch', false, key);
}
