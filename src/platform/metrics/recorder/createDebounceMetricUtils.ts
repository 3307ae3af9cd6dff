import type { MetricsSchema } from '../MetricsSchema';
import { createMetrics } from './createMetrics';

/**
 * Creates functions that count "Debounce": 1 for a call that was dropped, 0 for one that was made.
 */
export function createDebounceMetricUtils({ serviceName }: MetricsSchema) {
  const { recordCounter } = createMetrics({ serviceName });

  function recordDebounceEvent(method: string, wasDebounced: boolean): void {
    recordCounter(method, 'Debounce', wasDebounced ? 1 : 0);
  }

  return {
    recordDebounceEvent,
    /** Creates the callback for a debounced function. */
    getRecordDebounceEventFn: (method: string) => (wasDebounced: boolean) =>
      recordDebounceEvent(method, wasDebounced),
  };
}
