import type { DateTime } from 'luxon';

import {
  ActivityDataSiloRefreshError,
  createRelativeTimesToInvalidate,
  refreshWithTimeLimit,
} from '#biometrics/data';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { describeError } from '#platform/utilities';

import { activityDataInvalidationMetrics as metrics } from '../activityDataInvalidationMetrics';
import { ActivitySummaryDataSilo, invalidatePeriods } from '../summary/ActivitySummaryDataSilo';
import { periodsAround } from '../summary/refreshes';
import { getLastActivityDataDate, log, setLastActivityDataDate } from './lastSyncDate';

async function periodsSinceLastSync(now: DateTime): Promise<RelativeTime[]> {
  const last = await getLastActivityDataDate();
  if (!last) {
    log.info('No previous saved sync time, assume we will be invalidating today');
    return periodsAround(now);
  }

  const periods = createRelativeTimesToInvalidate(last, now);
  if (!periods) {
    log.info('Invalid invalidation time range. Will assume we will be invalidating today');
    return periodsAround(now);
  }
  log.info(`Invalidating time range from ${last.toISO()} to ${now.toISO()}`);
  return periods;
}

function recordInvalidated(periods: RelativeTime[]): void {
  const [days, weeks, months] = ['D', 'W', 'M'].map(
    (each) => periods.filter(({ granularity }) => granularity === each).length,
  );
  metrics.recordCounter('daysInvalidated', 'Count', days);
  metrics.recordCounter('weeksInvalidated', 'Count', weeks);
  metrics.recordCounter('monthsInvalidated', 'Count', months);
  log.info(`Invalidated ActivityData (${days} Days, ${weeks} Weeks, ${months} Months)`);
}

/**
 * Marks every period since the last sync as stale, but for those just refreshed. Unless the band was
 * reached the date stays: it still holds records of all that time.
 */
async function executeActivityDataInvalidation(
  now: DateTime<true>,
  refreshedKeys: ReadonlySet<string>,
  hasReachedBand: boolean,
): Promise<void> {
  const periods = (await periodsSinceLastSync(now)).filter(
    (period) => !refreshedKeys.has(printRelativeTime(period)),
  );

  metrics.startLatencyTimer('invalidationSequence');
  await invalidatePeriods(periods);
  metrics.stopTimerAndRecordLatency('invalidationSequence');
  recordInvalidated(periods);

  if (hasReachedBand) await setLastActivityDataDate(now);
}

/**
 * Refreshes the periods, then starts to invalidate all others since the last sync, and with them
 * those whose refresh has failed. Answers the error of one that ran out of time.
 */
export async function refreshAndInvalidateActivityDataToNewLatestDate(
  now: DateTime<true>,
  periodsToRefresh: readonly RelativeTime[],
  hasReachedBand: boolean,
): Promise<ActivityDataSiloRefreshError | null> {
  metrics.startLatencyTimer('totalDataSync');
  const periods = new Map(periodsToRefresh.map((period) => [printRelativeTime(period), period]));
  const refreshedKeys = new Set<string>();

  metrics.startLatencyTimer('refreshSequence');
  const outcomes = await Promise.allSettled(
    Array.from(periods, async ([key, relativeTime]) => {
      const state = await refreshWithTimeLimit(
        ActivitySummaryDataSilo,
        { relativeTime },
        () => new ActivityDataSiloRefreshError('ActivitySummary', relativeTime),
      );
      if (state.type === 'Success') refreshedKeys.add(key);
    }),
  );
  if (refreshedKeys.size === periods.size) metrics.stopTimerAndRecordLatency('refreshSequence');

  executeActivityDataInvalidation(now, refreshedKeys, hasReachedBand).catch((error: unknown) =>
    log.error(`The invalidation waits for the next sync: ${describeError(error)}`),
  );
  metrics.stopTimerAndRecordLatency('totalDataSync');

  const reason: unknown = outcomes.find((outcome) => outcome.status === 'rejected')?.reason;
  return reason instanceof ActivityDataSiloRefreshError ? reason : null;
}
