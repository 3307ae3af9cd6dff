import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import { AnswerDroppedError, createPersonRecord } from '#platform/authentication';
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
import { createLogger, describeError, monotonicNow } from '#platform/utilities';

import { PERIOD_NAMES, type RequestMetrics } from './createRequestMetrics';

const log = createLogger('HealthSummaries');

interface PeriodRequestOptions<Summary> {
  domain: string;
  metrics: RequestMetrics;
  fetchPolicy: DataSiloFetchPolicy;
  /** False once the person has changed, or the figures have been forgotten. */
  isWanted: () => boolean;
  /** Hears what was known of a running period before a restart, while the service is asked. */
  remember: ((lastKnown: Summary) => void) | null;
}

/** Asks the service for one period. */
export type PeriodRequest<Summary> = (
  period: RelativeTime,
  options: PeriodRequestOptions<Summary>,
) => Promise<LoadResult<Summary>>;

/** One for each domain and kind of period: the running one's latest answer. */
const createKeptAnswer = <Answer>(
  domain: string,
  { granularity }: RelativeTime,
  answer: v.GenericSchema<unknown, Answer>,
) =>
  createPersonRecord(
    `${domain}Summary${PERIOD_NAMES[granularity]}`,
    v.object({ timeString: v.string(), answer }),
  );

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
    const ask = createQueryWithRetryMetricsClient(
      `${domain}Summary${PERIOD_NAMES[period.granularity]}Query`,
    );
    const kept = createKeptAnswer(domain, period, query.answer);
    // Before asking: what was asked for at 23:59 isn't the whole day, whenever the answer comes.
    const expirationDate = relativeTimeContainsNow(period) ? DateTime.now().endOf('day') : null;

    async function readLastKnown(): Promise<void> {
      const last = await kept.read();
      if (last?.timeString !== timeString || !isWanted()) return;
      const summary = await parse(last.answer, period);
      if (isWanted()) remember?.(summary);
    }
    if (expirationDate && remember) {
      readLastKnown().catch((error: unknown) =>
        log.warn(`What was known of ${timeString} can't be read: ${describeError(error)}`),
      );
    }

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
    if (expirationDate && isWanted()) void kept.write({ timeString, answer: outcome.result.data });
    return { type: 'Success', data, expirationDate };
  };
}
