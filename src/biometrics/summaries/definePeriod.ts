import { DateTime } from 'luxon';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import { AnswerDroppedError } from '#platform/authentication';
import type { Query } from '#platform/health-data';
import {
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
import { openKeptAnswer } from './openKeptAnswer';

interface PeriodRequestOptions<Summary> {
  domain: string;
  metrics: RequestMetrics;
  fetchPolicy: DataSiloFetchPolicy;
  /** False once the person has changed, or the figures have been forgotten. */
  isWanted: () => boolean;
  /** Gets what was known of the period before a restart, while the service is asked. */
  remember: ((lastKnown: Promise<Summary | undefined>) => void) | null;
}

/** Asks the service for one period. */
export type PeriodRequest<Summary> = (
  period: RelativeTime,
  options: PeriodRequestOptions<Summary>,
) => Promise<LoadResult<Summary>>;

const elapsedSince = (start: number) => Math.round(monotonicNow() - start);

/**
 * One kind of period: what is asked, and what becomes of the answer. `parse` may wait, as for a
 * treatment; when it throws, the load has failed. `unknownError` is the message for a failure that
 * brought no error, as when the time ran out.
 */
export function definePeriod<Answer, Summary>(
  query: Query<Answer, { timeString: string }>,
  parse: (answer: Answer, period: RelativeTime) => Summary | Promise<Summary>,
  unknownError?: string,
): PeriodRequest<Summary> {
  return async (period, { domain, metrics, fetchPolicy, isWanted, remember }) => {
    const timeString = printRelativeTime(period);
    const name = `${domain}Summary${PERIOD_NAMES[period.granularity]}`;
    const ask = createQueryWithRetryMetricsClient(`${name}Query`);
    const kept = openKeptAnswer(name, period, query.answer, isWanted);
    // Before asking: what was asked for at 23:59 isn't the whole day, whenever the answer comes.
    const expirationDate = relativeTimeContainsNow(period) ? DateTime.now().endOf('day') : null;

    remember?.(kept.recall((answer) => parse(answer, period)));

    const askedAt = monotonicNow();
    const outcome = await ask({
      uniqueMetricsKey: timeString,
      queryOptions: {
        query,
        variables: { timeString },
        fetchPolicy: resolveMeshLineCachePolicy(fetchPolicy),
      },
    });
    // A parser may note what it has read: nobody else's.
    if (!isWanted()) {
      return createRivuzeDataSourceError(new AnswerDroppedError('The answer came too late.'));
    }
    if (outcome.type === 'Error') {
      const { lastError } = outcome;
      metrics.recordFetchError(period, lastError);
      if (lastError instanceof Error) return createRivuzeDataSourceError(lastError);
      const message = unknownError ?? `Unknown error in requesting ${domain.toLowerCase()} summary`;
      return createRivuzeDataSourceError(new Error(message));
    }
    metrics.recordFetch(period, elapsedSince(askedAt));

    const answeredAt = monotonicNow();
    const data = await parse(outcome.result.data, period);
    metrics.recordParse(period, elapsedSince(answeredAt));
    void kept.keep(outcome.result.data);
    return { type: 'Success', data, expirationDate };
  };
}
