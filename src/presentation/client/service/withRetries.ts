import { type Bail, retry } from '#platform/utilities';

import { schemalessZpcMetricsRecorder } from '../metrics';

/**
 * Adds retries to an operation. It records "Retry1", "Retry2" and so on, with 1 if that retry was
 * needed, and else 0.
 */
export function withRetries<Args extends unknown[], Result>(
  metricName: string,
  { retries = 0 }: { retries?: number },
  operation: (bail: Bail, attempt: number, ...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  const count = (retryNumber: number, value: number) =>
    schemalessZpcMetricsRecorder.recordCounter(metricName, `Retry${retryNumber}`, value);

  return (...args) =>
    retry(
      async (bail, attempt) => {
        if (attempt > 1) count(attempt - 1, 1);
        const result = await operation(bail, attempt, ...args);
        for (let spared = attempt; spared <= retries; spared += 1) count(spared, 0);
        return result;
      },
      { retries },
    );
}
