import { createMetrics } from '#platform/metrics';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import { createLogger } from '#platform/utilities';

const FETCHED = ['SuccessRate', 'ExecutionTime'] as const;
const PARSED = ['ExecutionTime'] as const;

export const PERIOD_NAMES = { D: 'Day', W: 'Week', M: 'Month', Y: 'Year' } as const;

/** Measures how long the service takes, and how long it takes to read its answers. */
export function createRequestMetrics(siloName: string) {
  const log = createLogger(`${siloName}Metrics`);
  const { recordCounter, recordDuration, recordError } = createMetrics({
    serviceName: siloName,
    metrics: {
      FetchDay: FETCHED,
      FetchWeek: FETCHED,
      FetchMonth: FETCHED,
      ParseDay: PARSED,
      ParseWeek: PARSED,
      ParseMonth: PARSED,
    },
  });

  return {
    recordFetch(period: RelativeTime, milliseconds: number) {
      const method = `Fetch${PERIOD_NAMES[period.granularity]}`;
      recordDuration(method, 'ExecutionTime', milliseconds);
      recordCounter(method, 'SuccessRate', 1);
      log.info(`Fetch ${printRelativeTime(period)} - Duration: ${milliseconds}`);
    },

    recordFetchError(period: RelativeTime, error: unknown) {
      const method = `Fetch${PERIOD_NAMES[period.granularity]}`;
      recordCounter(method, 'SuccessRate', 0);
      if (error instanceof Error) recordError(method, error);
      log.info(`Error ${printRelativeTime(period)}`);
    },

    recordParse(period: RelativeTime, milliseconds: number) {
      recordDuration(`Parse${PERIOD_NAMES[period.granularity]}`, 'ExecutionTime', milliseconds);
    },
  };
}

export type RequestMetrics = ReturnType<typeof createRequestMetrics>;
