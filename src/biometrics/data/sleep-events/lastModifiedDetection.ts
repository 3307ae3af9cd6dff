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

/** Of two checks that overlapped, the one with the older time could write last. */
const inTurn = createSerialQueue();

/** The service's time text, in UTC. Null for what is missing or no time. */
export function dailySleepSummaryNubixTimeStringToLastModifiedTime(
  text: string | null | undefined,
): DateTime | null {
  const time = text ? DateTime.fromISO(text, { zone: 'utc' }) : null;
  return time?.isValid ? time : null;
}

/** Answers whether the time is later than the stored one, whose place it then takes. */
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

/** For a sign-out and a change of person: the next one's older nights are news too. */
export function forgetDailySleepSummaryTimestamp(): Promise<void> {
  return inTurn(() => KeyValueStore.removeItem(SLEEP_DAILY_SUMMARY_LAST_MODIFIED_TIME));
}

/**
 * For a daily summary that has just been loaded: notes its time, and tells `sleepEventsManager` if
 * it is today's. Rejects, without an event, when the storage fails.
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
