import { getErrorCode } from '#platform/utilities';

import type { MetricsSchema } from '../MetricsSchema';
import { createMetrics } from './createMetrics';

/** Creates the counters of a service's client. They have no pivots. */
export function createRequestMetricUtils({ serviceName }: MetricsSchema) {
  const { recordCounter } = createMetrics({ serviceName });

  return {
    /** Counts a request. `kind` is its result, such as "Success" or "NetworkError". */
    recordRequestMetric(method: string, kind: string, value = 1): void {
      recordCounter(method, `Request.${kind}`, value);
    },

    recordHttpCodeResponse(method: string, code: number | string): void {
      recordCounter(method, `Request.ResponseCode.${code}`);
    },

    recordError(method: string, error: unknown): void {
      const code = getErrorCode(error);
      recordCounter(method, code ? `Error.${code}` : 'Error');
    },
  };
}
