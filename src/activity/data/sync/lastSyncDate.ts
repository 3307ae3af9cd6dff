// When the band last gave its records. The next sync can change any period since.

import { DateTime } from 'luxon';

import { createLogger, RivuzePersistentStorage } from '#platform/utilities';

import { activityDataInvalidationMetrics as metrics } from '../activityDataInvalidationMetrics';

const KEY = 'ActivityDataLastSyncDate';

export const log = createLogger('ActivityDataInvalidation');

/** Null also for what is no date. A failing storage rejects. */
export async function getLastActivityDataDate(): Promise<DateTime | null> {
  metrics.startLatencyTimer('getLastActivityDataDate');
  const text = await RivuzePersistentStorage.getItem(KEY);
  metrics.stopTimerAndRecordLatency('getLastActivityDataDate');

  const date = DateTime.fromISO(text ?? '');
  if (!date.isValid) return null;
  log.info(`Last ActivityData sync time stored is ${text}`);
  return date;
}

export async function setLastActivityDataDate(date: DateTime<true>): Promise<void> {
  metrics.startLatencyTimer('setLastActivityDataDate');
  log.info(`Saving last ActivityData sync time as ${date.toISO()}`);
  await RivuzePersistentStorage.setItem(KEY, date.toISO());
  metrics.stopTimerAndRecordLatency('setLastActivityDataDate');
}

export function forgetLastActivityDataDate(): Promise<void> {
  return RivuzePersistentStorage.removeItem(KEY);
}
