import { installCallRecorder } from '#platform/utilities';

import { COUNTER_TYPE, recordMetric } from './recordMetric';

/** Lets the key-value store and the retry routine, which lie below this room, count their calls. */
export function installUtilityMetrics(): void {
  installCallRecorder(({ metricName, ...count }) =>
    recordMetric({ ...count, type: COUNTER_TYPE, metric: metricName }),
  );
}
