import type { MetricsSchema } from '../MetricsSchema';
import { createMetrics } from './createMetrics';

/** Counts "Debounce": 1 for a call that was swallowed, 0 for one that went through. */
export function createDebounceMetricUtils({ serviceName }: MetricsSchema) {
  const { recordCounter } = createMetrics({ serviceName });

  function recordDebounceEvent(method: string, wasDebounced: boolean): void {
    recordCounter(method, 'Debounce', wasDebounced ? 1 : 0);
  }

  return {
    recordDebounceEvent,
    /** In the form that a debouncer takes as its callback. */
    getRecordDebounceEventFn: (method: string) => (wasDebounced: boolean) =>
      recordDebounceEvent(method, wasDebounced),
  };
}
