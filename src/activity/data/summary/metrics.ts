import { createMetrics, recordSuccessRate } from '#platform/metrics';
import {
  printRelativeTime,
  type RelativeTime,
  type RivuzeTimeGranularity,
} from '#platform/relative-time';
import { createLogger } from '#platform/utilities';

const FETCHED = ['SuccessRate', 'ExecutionTime'] as const;
const PARSED = ['ExecutionTime'] as const;

const METHODS = {
  D: { fetch: 'FetchDay', parse: 'ParseDay' },
  W: { fetch: 'FetchWeek', parse: 'ParseWeek' },
  M: { fetch: 'FetchMonth', parse: 'ParseMonth' },
  Y: { fetch: 'FetchYear', parse: 'ParseYear' },
} as const;

const log = createLogger('ActivitySummaryMetrics');

const { recordCounter, recordDuration, recordError } = createMetrics({
  serviceName: 'ActivitySummary',
  metrics: {
    FetchDay: FETCHED,
    FetchWeek: FETCHED,
    FetchMonth: FETCHED,
    FetchYear: FETCHED,
    ParseDay: PARSED,
    ParseWeek: PARSED,
    ParseMonth: PARSED,
    ParseYear: PARSED,
  },
});

export function recordActivitySummaryFetchDuration(period: RelativeTime, milliseconds: number) {
  const method = METHODS[period.granularity].fetch;
  recordDuration(method, 'ExecutionTime', milliseconds);
  recordCounter(method, 'SuccessRate', 1);
  log.info(`Fetch ${printRelativeTime(period)} - Duration: ${milliseconds}`);
}

export function recordActivitySummaryFetchError(period: RelativeTime, error: unknown) {
  const method = METHODS[period.granularity].fetch;
  recordCounter(method, 'SuccessRate', 0);
  if (error instanceof Error) recordError(method, error);
  log.info(`Error ${printRelativeTime(period)}`);
}

export function recordActivitySummaryParseDuration(period: RelativeTime, milliseconds: number) {
  recordDuration(METHODS[period.granularity].parse, 'ExecutionTime', milliseconds);
}

export function recordParse(granularity: RivuzeTimeGranularity, field: string, sample: 0 | 1) {
  recordSuccessRate(`activity${METHODS[granularity].parse}.${field}`, sample);
}

/** A sample for the summary, and one for each field. `mayBeMissing` count as good in any case. */
export function recordParseQuality(
  granularity: RivuzeTimeGranularity,
  summary: object | null,
  mayBeMissing: readonly string[] = [],
): void {
  recordParse(granularity, 'activitySummary', summary ? 1 : 0);
  for (const [field, value] of Object.entries(summary ?? {})) {
    recordParse(granularity, field, value !== null || mayBeMissing.includes(field) ? 1 : 0);
  }
}
