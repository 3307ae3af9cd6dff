import { DateTime } from 'luxon';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import { AnswerDroppedError } from '#platform/authentication';
import type { Query } from '#platform/health-data';
import { createLastAnswers } from '#platform/loading';
import {
  countPeriods,
  printRelativeTime,
  relativeTimeContainsNow,
  type RelativeTime,
} from '#platform/relative-time';
import {
  createRivuzeDataSourceError,
  resolveMeshLineCachePolicy,
  type DataSiloFetchPolicy,
  type LoadResult,
} from '#platform/silo';
import { monotonicNow } from '#platform/utilities';

import { PERIOD_NAMES, type RequestMetrics } from './createRequestMetrics';

const PAST_PERIODS = 8;

const elapsedSince = (start: number) => Math.round(monotonicNow() - start);

/**
 * Defines one kind of period: what is asked, and what becomes of the answer. `parse` may wait, for
 * example for a treatment. When it throws, the load has failed. `unknownError` is the message for a
 * failure without an error, as when the time ran out.
 */
export function definePeriod<Answer, Summary>(
  query: Query<Answer, { timeString: string }>,
  parse: (answer: Answer, period: RelativeTime) => Summary | Promise<Summary>,
  unknownError?: string,
) {
  return (domain: string, granularity: 'D' | 'W' | 'M', metrics: RequestMetrics) => {
    const name = `${domain}Summary${PERIOD_NAMES[granularity]}`;
    const ask = createQueryWithRetryMetricsClient(`${name}Query`);
    const lastAnswers = createLastAnswers(name, query.answer, {
      places: PAST_PERIODS,
      isHealthData: true,
    });
    // Answers about a period that still runs are incomplete, so they are kept apart from past ones.
    const openKept = (period: RelativeTime) =>
      lastAnswers.open(
        printRelativeTime(period),
        relativeTimeContainsNow(period) ? undefined : countPeriods(period),
      );

    return {
      /** `isWanted` is false once the person has changed, or the figures have been forgotten. */
      async load(
        period: RelativeTime,
        fetchPolicy: DataSiloFetchPolicy,
        isWanted: () => boolean,
      ): Promise<LoadResult<Summary>> {
        const timeString = printRelativeTime(period);
        // Opened before asking: what was asked for at 23:59 isn't the whole day, even if the answer
        // comes later.
        const kept = openKept(period);
        const expirationDate = relativeTimeContainsNow(period) ? DateTime.now().endOf('day') : null;

        const askedAt = monotonicNow();
        const outcome = await ask({
          uniqueMetricsKey: timeString,
          queryOptions: {
            query,
            variables: { timeString },
            fetchPolicy: resolveMeshLineCachePolicy(fetchPolicy),
          },
        });
        // A parser may store what it has read, so it must not run for another person's answer.
        if (!isWanted()) {
          return createRivuzeDataSourceError(new AnswerDroppedError('The answer came too late.'));
        }
        if (outcome.type === 'Error') {
          const { lastError } = outcome;
          metrics.recordFetchError(period, lastError);
          if (lastError instanceof Error) return createRivuzeDataSourceError(lastError);
          const message =
            unknownError ?? `Unknown error in requesting ${domain.toLowerCase()} summary`;
          return createRivuzeDataSourceError(new Error(message));
        }
        metrics.recordFetch(period, elapsedSince(askedAt));

        const answeredAt = monotonicNow();
        const data = await parse(outcome.result.data, period);
        metrics.recordParse(period, elapsedSince(answeredAt));
        void kept.keep(outcome.result.data);
        return { type: 'Success', data, expirationDate };
      },

      /** Gives what the phone knew of the period before this run. */
      async recall(period: RelativeTime): Promise<Summary | undefined> {
        const answer = await openKept(period).recall();
        return answer && parse(answer, period);
      },

      forget: lastAnswers.forget,
    };
  };
}

export type PeriodKind<Summary> = ReturnType<typeof definePeriod<unknown, Summary>>;
