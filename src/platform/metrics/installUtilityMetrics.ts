import { installCallRecorder } from '#platform/utilities';

import { COUNTER_TYPE, recordMetric } from './recordMetric';

/**
 * Lets the key-value store and the retry function count their calls. They can't import this folder,
 * because it depends on them.
 */
export function installUtilityMetrics(): void {
  installCallRecorder(({ metricName, ...count }) =>
    recordMetric({ ...count, type: COUNTER_TYPE, metric: metricName }),
  );
}
