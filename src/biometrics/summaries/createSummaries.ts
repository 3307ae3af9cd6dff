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
    // Or a past period would keep its old figures for good.
    await invalidate([relativeTime]);
  }

  /** What screens read. Pages leave `shouldLoad` out; tiles and cards pass false, and only watch. */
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
    /** What the phone knew of a period before this run, as tiles and pages show it meanwhile. */
    getLastKnown: figures.lastKnown.of,
    /** The same, once the phone has been read. It asks no service. */
    readLastKnown: figures.lastKnown.read,

    /** For the start of a domain with tiles: today and this week are on their way before these show. */
    preloadPresent(): void {
      const now = DateTime.now();
      for (const relativeTime of [createRelativeTimeDay(now), createRelativeTimeWeek(now)]) {
        silo.preload({ relativeTime });
      }
    },

    updateAfterSync: sync.updateAfterSync,
    refreshInTime: sync.refreshInTime,

    /** For a change that no sync brings: the periods load again as soon as a page wants them. */
    invalidate,
    /** The same for today, this week and this month. */
    invalidatePresent: () => invalidate(periodsAround(DateTime.now())),
    /** Loads the time's day, week and month again, and waits for none of them. */
    refreshAround(time: DateTime): void {
      for (const relativeTime of periodsAround(time)) void refreshPeriod(relativeTime, time);
    },

    /** For a sign-out and a deletion. A change of person does it by itself. */
    async forget(): Promise<void> {
      await Promise.all([forgetFigures(), sync.forgetLastSyncDate()]);
    },
  };
}
