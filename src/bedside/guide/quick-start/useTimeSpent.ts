/*
 * Measures the time from the effect's start to its cleanup, and reports it for the guide and, if
 * the reader came for that section, for sleep interference too.
 */
import { useEffect } from 'react';

import { monotonicNow } from '#platform/utilities';

import { log } from './actions';
import { quickStartGuideMetrics as metrics } from './metrics';

/** Records the visit, and its duration when the page closes. */
export function useTimeSpent(cameForInterference: boolean): void {
  useEffect(() => {
    const start = monotonicNow();
    metrics.recordCounter('VisitedQSG', 'Count');
    if (cameForInterference) metrics.recordCounter('VisitedSleepInterference', 'Count');

    return () => {
      // Read once, so that both metrics and both log lines agree exactly.
      const elapsed = monotonicNow() - start;
      if (cameForInterference) {
        log.info(`Time spent on Sleep Interference: ${elapsed}ms`);
        metrics.recordDuration('TimeSpentOnSleepInterference', 'Duration', elapsed);
      }
      log.info(`Time spent on QSG: ${elapsed}ms`);
      metrics.recordDuration('TimeSpentOnQSG', 'Duration', elapsed);
    };
  }, [cameForInterference]);
}
