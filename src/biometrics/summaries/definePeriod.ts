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

interface PeriodRequestOptions {
  domain: string;
  metrics: RequestMetrics;
  fetchPolicy: DataSiloFetchPolicy;
  /** False once the person has changed, or the figures have been forgotten. */
  isWanted: () => boolean;
}

export interface PeriodRequest<Summary> {
  /** Asks the service for one period. */
  load: (period: RelativeTime, options: PeriodRequestOptions) => Promise<LoadResult<Summary>>;
  /** What the phone knew of it before this run. */
  recall: (
    period: RelativeTime,
    options: Pick<PeriodRequestOptions, 'domain' | 'isWanted'>,
  ) => Promise<Summary | undefined>;
}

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
  const nameOf = (domain: string, { granularity }: RelativeTime) =>
    `${domain}Summary${PERIOD_NAMES[granularity]}`;

  async function load(
    period: RelativeTime,
    { domain, metrics, fetchPolicy, isWanted }: PeriodRequestOptions,
  ): Promise<LoadResult<Summary>> {
    const timeString = printRelativeTime(period);
    const name = nameOf(domain, period);
    const ask = createQueryWithRetryMetricsClient(`${name}Query`);
    const kept = openKeptAnswer(name, period, query.answer, isWanted);
    // Before asking: what was asked for at 23:59 isn't the whole day, whenever the answer comes.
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
  }

  return {
    load,
    async recall(period, { domain, isWanted }) {
      const kept = openKeptAnswer(nameOf(domain, period), period, query.answer, isWanted);
      const answer = await kept.recall();
      return answer && parse(answer, period);
    },
  };
}
