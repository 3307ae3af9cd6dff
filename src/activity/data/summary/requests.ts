import { DateTime } from 'luxon';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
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

import { resolveActivitySummarySupportedCapabilitiesGated } from '../support/gated';
import {
  toActivitySummaryData,
  type ActivitySummaryData,
  type ActivitySummarySchema,
} from './ActivitySummarySchema';
import {
  recordActivitySummaryFetchDuration,
  recordActivitySummaryFetchError,
  recordActivitySummaryParseDuration,
} from './metrics';
import { parseDay } from './parseDay';
import { parseMonth } from './parseMonth';
import { parseWeek } from './parseWeek';
import {
  ActivitySummaryDayQuery,
  ActivitySummaryMonthQuery,
  ActivitySummaryWeekQuery,
} from './queries';

interface PeriodRequest<Answer> {
  clientName: string;
  query: Query<Answer, { timeString: string }>;
  parseData: (answer: Answer, period: RelativeTime) => ActivitySummarySchema;
  /** For a failure that brought no error, as when the time ran out. */
  unknownError: string;
}

const elapsedSince = (start: number) => Math.round(monotonicNow() - start);

function createRequest<Answer>({
  clientName,
  query,
  parseData,
  unknownError,
}: PeriodRequest<Answer>) {
  const ask = createQueryWithRetryMetricsClient(clientName);

  return async (
    period: RelativeTime,
    fetchPolicy: DataSiloFetchPolicy,
  ): Promise<LoadResult<ActivitySummaryData>> => {
    const timeString = printRelativeTime(period);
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
    if (outcome.type === 'Error') {
      const { lastError } = outcome;
      recordActivitySummaryFetchError(period, lastError);
      return createRivuzeDataSourceError(
        lastError instanceof Error ? lastError : new Error(unknownError),
      );
    }
    recordActivitySummaryFetchDuration(period, elapsedSince(askedAt));

    const answeredAt = monotonicNow();
    const summary = parseData(outcome.result.data, period);
    await resolveActivitySummarySupportedCapabilitiesGated(summary);
    recordActivitySummaryParseDuration(period, elapsedSince(answeredAt));
    return { type: 'Success', data: toActivitySummaryData(summary), expirationDate };
  };
}

export const requestDay = createRequest({
  clientName: 'ActivitySummaryDayQuery',
  query: ActivitySummaryDayQuery,
  parseData: parseDay,
  unknownError: 'Unknown error in requesting day',
});

export const requestWeek = createRequest({
  clientName: 'ActivitySummaryWeekQuery',
  query: ActivitySummaryWeekQuery,
  parseData: parseWeek,
  unknownError: 'Unknown error in requesting W',
});

export const requestMonth = createRequest({
  clientName: 'ActivitySummaryMonthQuery',
  query: ActivitySummaryMonthQuery,
  parseData: parseMonth,
  unknownError: 'Unknown data in requesting M',
});
