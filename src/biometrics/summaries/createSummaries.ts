import { DateTime } from 'luxon';

import { createMetrics } from '#platform/metrics';
import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  type RelativeTime,
} from '#platform/relative-time';
import { createLogger } from '#platform/utilities';

import { createSummaryHooks, type SummaryReading } from './createSummaryHooks';
import { createSummarySilo } from './createSummarySilo';
import { createSyncUpdate } from './createSyncUpdate';
import type { PeriodKind } from './definePeriod';
import { periodsAround } from './periodsAround';

/**
 * The present person's figures of one health domain, by day, week and month. The name stands in its
 * metrics, log lines and storage keys, and `yearError` is what a year is refused with.
 *
 *     export const sleepSummaries = createSummaries('Sleep', {
 *       D: definePeriod(NightQuery, parseNight),
 *       W: definePeriod(WeekQuery, parseWeek),
 *       M: definePeriod(MonthQuery, parseMonth),
 *     });
 */
export function createSummaries<Day, Week, Month>(
  domain: string,
  periods: { D: PeriodKind<Day>; W: PeriodKind<Week>; M: PeriodKind<Month> },
  yearError = 'Unsupported time granularity: year',
) {
  type Summary = Day | Week | Month;
  type SummaryOf<Period extends RelativeTime> = {
    D: Day;
    W: Week;
    M: Month;
    Y: never;
  }[Period['granularity']];

  const log = createLogger(`${domain}SummaryDataSilo`);
  const metrics = createMetrics({
    serviceName: `${domain}DataInvalidation`,
    metrics: {
      totalDataSync: ['ExecutionTime'],
      refreshSequence: ['ExecutionTime'],
      invalidationSequence: ['ExecutionTime'],
      daysInvalidated: ['Count'],
      weeksInvalidated: ['Count'],
      monthsInvalidated: ['Count'],
      markAsInvalidated: ['SuccessRate', 'ExecutionTime'],
      queryInvalidated: ['SuccessRate', 'ExecutionTime'],
      clearInvalidation: ['SuccessRate', 'ExecutionTime'],
    },
  });
  const figures = createSummarySilo<Summary>(domain, periods, yearError, metrics);
  const { silo, invalidate, forgetFigures } = figures;
  const hooks = createSummaryHooks(figures);
  const sync = createSyncUpdate(domain, figures, metrics);

  async function refreshPeriod(relativeTime: RelativeTime, time: DateTime): Promise<void> {
    const state = await silo.refresh({ relativeTime });
    if (state.type === 'Success') return;

    log.warn(
      ` ${domain}SummaryDataSilo.refresh cannot be refreshed for ${time.toISO()} on ${relativeTime.granularity} granularity.`,
    );
    // The period is marked as stale. Otherwise, a past one would keep its old figures for good.
    await invalidate([relativeTime]);
  }

  /**
   * The hook that screens read. Pages leave `shouldLoad` out. Tiles and cards pass false, and only
   * watch.
   */
  function useSummary<Period extends RelativeTime>(
    relativeTime: Period,
    shouldLoad?: boolean,
  ): SummaryReading<SummaryOf<Period>>;
  function useSummary(relativeTime: RelativeTime, shouldLoad?: boolean): SummaryReading<Summary> {
    return hooks.useSummary(relativeTime, shouldLoad);
  }

  return {
    silo,
    useSummary,
    useDemand: hooks.useDemand,
    /**
     * What the phone knew of a period before this run. Tiles and pages show it until there is an
     * answer.
     */
    getLastKnown: figures.lastKnown.of,
    /** What the phone knew of a period, once its storage has been read. It asks no service. */
    readLastKnown: figures.lastKnown.read,

    /** Loads today and this week ahead, for a domain whose tiles show them at start. */
    preloadPresent(): void {
      const now = DateTime.now();
      for (const relativeTime of [createRelativeTimeDay(now), createRelativeTimeWeek(now)]) {
        silo.preload({ relativeTime });
      }
    },

    updateAfterSync: sync.updateAfterSync,
    refreshInTime: sync.refreshInTime,

    /**
     * Marks periods that have changed without a sync: they load again as soon as a page wants them.
     */
    invalidate,
    /** Marks today, this week and this month. */
    invalidatePresent: () => invalidate(periodsAround(DateTime.now())),
    /** Loads the time's day, week and month again, and waits for none of them. */
    refreshAround(time: DateTime): void {
      for (const relativeTime of periodsAround(time)) void refreshPeriod(relativeTime, time);
    },

    /** Part of a sign-out and a deletion. After a change of person it isn't needed. */
    async forget(): Promise<void> {
      await Promise.all([forgetFigures(), sync.forgetLastSyncDate()]);
    },
  };
}
