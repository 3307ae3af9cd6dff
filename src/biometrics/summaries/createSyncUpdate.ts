import { DateTime } from 'luxon';

import {
  ActivityDataSiloRefreshError,
  createRelativeTimesToInvalidate,
  refreshWithTimeLimit,
} from '#biometrics/data';
import { SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID } from '#connectivity/sync-state';
import type { UISyncEvent } from '#core/manifest';
import type { MetricRecorder } from '#platform/metrics';
import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  printRelativeTime,
  type RelativeTime,
} from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { createLastSyncDate } from './createLastSyncDate';
import type { SummarySilo } from './createSummarySilo';

interface SyncUpdateOptions {
  /** The periods to load. By default today and this week. */
  load?: readonly RelativeTime[];
  /** The periods that the domain takes care of itself. */
  leaveOut?: readonly RelativeTime[];
}

/** Another device, such as the one at the bedside, may send a day this late. */
const DAYS_THAT_CAN_CHANGE = 7;

/** Updates a domain's figures after a sync. */
export function createSyncUpdate<Summary>(
  domain: string,
  { silo, loaded, invalidate }: SummarySilo<Summary>,
  metrics: MetricRecorder,
) {
  const log = createLogger(`${domain}DataInvalidation`);
  const lastSyncDate = createLastSyncDate(domain, metrics, log);

  /**
   * The days, weeks and months that may have changed since the last sync. Null if no date is known
   * of a sync that reached the band: then any period may have changed.
   */
  async function findChangedPeriods(now: DateTime<true>): Promise<RelativeTime[] | null> {
    const last = await lastSyncDate.read();
    if (!last) {
      log.info('No previous saved sync time, assume we will be invalidating all that was loaded');
      return null;
    }
    const lateFrom = now.minus({ days: DAYS_THAT_CAN_CHANGE - 1 });
    const from = last < now ? DateTime.min(last, lateFrom) : last;
    const periods = createRelativeTimesToInvalidate(from, now);
    log.info(
      periods
        ? `Invalidating time range from ${from.toISO()} to ${now.toISO()}`
        : 'Invalid invalidation time range. Will assume we will be invalidating all that was loaded',
    );
    return periods;
  }

  function recordInvalidated(periods: RelativeTime[]): void {
    const [days, weeks, months] = ['D', 'W', 'M'].map(
      (each) => periods.filter(({ granularity }) => granularity === each).length,
    );
    metrics.recordCounter('daysInvalidated', 'Count', days);
    metrics.recordCounter('weeksInvalidated', 'Count', weeks);
    metrics.recordCounter('monthsInvalidated', 'Count', months);
    log.info(`Invalidated ${domain}Data (${days} Days, ${weeks} Weeks, ${months} Months)`);
  }

  async function invalidateSinceLastSync(
    now: DateTime<true>,
    passedOver: ReadonlySet<string>,
    canMoveDate: () => boolean,
  ): Promise<void> {
    const changed = (await findChangedPeriods(now)) ?? Array.from(loaded.get().values());
    const periods = changed.filter((period) => !passedOver.has(printRelativeTime(period)));

    metrics.startLatencyTimer('invalidationSequence');
    await invalidate(periods);
    metrics.stopTimerAndRecordLatency('invalidationSequence');
    recordInvalidated(periods);

    if (canMoveDate()) await lastSyncDate.write(now);
  }

  /** Rejects after 30 seconds. The load goes on, and its figures still arrive. */
  function refreshInTime(relativeTime: RelativeTime) {
    return refreshWithTimeLimit(silo, { relativeTime }, () => {
      const error = new ActivityDataSiloRefreshError(`${domain}Summary`, relativeTime);
      error.name = `${domain}DataSiloRefreshError`;
      return error;
    });
  }

  /**
   * Loads some periods again. Then it starts to mark as stale all others since the last sync, and
   * those whose load has failed. Resolves when the loads have ended or 30 seconds are over, with
   * the error of a load that ran out of time.
   */
  async function updateAfterSync(
    { traceId }: Pick<UISyncEvent, 'traceId'>,
    { load, leaveOut = [] }: SyncUpdateOptions = {},
  ): Promise<ActivityDataSiloRefreshError | null> {
    const now = DateTime.now();
    const periods = load ?? [createRelativeTimeDay(now), createRelativeTimeWeek(now)];
    const passedOver = new Set(leaveOut.map(printRelativeTime));

    // The date moves only if the band was reached, which otherwise still holds records of all that
    // time. It doesn't move for the next person, or when the figures have been forgotten meanwhile.
    const hasReachedBand = !traceId.startsWith(SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID);
    const ofPerson = loaded.get();
    const canMoveDate = () => hasReachedBand && loaded.get() === ofPerson;

    metrics.startLatencyTimer('totalDataSync');
    metrics.startLatencyTimer('refreshSequence');
    const outcomes = await Promise.allSettled(
      periods.map(async (relativeTime) => {
        const state = await refreshInTime(relativeTime);
        // A failed load without figures has nothing to mark, and would only be asked for again at
        // once.
        const hasNothingStale = state.type === 'Success' || !silo.getCachedData({ relativeTime });
        if (hasNothingStale) passedOver.add(printRelativeTime(relativeTime));
        return state.type;
      }),
    );
    const hasLoadedAll = outcomes.every(
      (outcome) => outcome.status === 'fulfilled' && outcome.value === 'Success',
    );
    if (hasLoadedAll) metrics.stopTimerAndRecordLatency('refreshSequence');

    invalidateSinceLastSync(now, passedOver, canMoveDate).catch((error: unknown) =>
      log.error(`The invalidation waits for the next sync: ${describeError(error)}`),
    );
    metrics.stopTimerAndRecordLatency('totalDataSync');

    const reason: unknown = outcomes.find((outcome) => outcome.status === 'rejected')?.reason;
    return reason instanceof ActivityDataSiloRefreshError ? reason : null;
  }

  return { refreshInTime, updateAfterSync, forgetLastSyncDate: lastSyncDate.forget };
}
