import { onAppStateChange } from '#native';
import { recordDuration } from '#platform/metrics';
import { monotonicNow } from '#platform/utilities';

export interface LoadLatencyTracker {
  /** Call this when the content is shown. Only the first call counts. */
  recordLatency: () => void;
  stop: () => void;
}

/**
 * Measures from now on how long a screen loads. If the person leaves before that, nothing is
 * recorded.
 */
export function createLoadLatencyTracker({
  metricName,
}: {
  metricName: string;
}): LoadLatencyTracker {
  const startTime = monotonicNow();
  let isActive = true;
  const stopListening = onAppStateChange((state) => {
    if (state !== 'active') stop();
  });

  function stop(): void {
    isActive = false;
    stopListening();
  }

  return {
    stop,
    recordLatency() {
      if (isActive) recordDuration(metricName, monotonicNow() - startTime, 'Latency');
      stop();
    },
  };
}
