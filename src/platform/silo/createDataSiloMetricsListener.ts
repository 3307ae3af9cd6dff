/*
 * Translates each silo event into metrics under the silo's name. A finished load gives a success
 * rate and a duration, and a failed one also an error, so successes and failures can be compared
 * by the same metric.
 */
import { createMetrics } from '#platform/metrics';

import type { DataSiloEvent } from './DataSilo';

/**
 * Creates a listener for a silo's `addEventListener` that records metrics, with the silo's name as
 * the method.
 */
export function createDataSiloMetricsListener(name: string, serviceName = 'RivuzeDataSilo') {
  const { recordCounter, recordDuration, recordError } = createMetrics({ serviceName });

  return (event: DataSiloEvent): void => {
    switch (event.type) {
      case 'Refresh':
        return recordCounter(name, 'RequestRefresh');
      case 'Preload':
        return recordCounter(name, 'RequestPreload');
      case 'LoadInFlight':
        return recordCounter(name, 'RequestInFlight');
      case 'LoadSuccess':
        recordCounter(name, 'SuccessRate');
        return recordDuration(name, 'Success.Duration', event.durationMilliseconds);
      case 'LoadError':
        recordError(name, 'Error');
        // Failures count as 0 and successes as 1, so one failure and one success average to a rate
        // of 0.5.
        recordCounter(name, 'SuccessRate', 0);
        return recordDuration(name, 'Error.Duration', event.durationMilliseconds);
      case 'DispatchListeners':
        return recordDuration(name, 'DispatchListeners', event.durationMilliseconds);
    }
  };
}
