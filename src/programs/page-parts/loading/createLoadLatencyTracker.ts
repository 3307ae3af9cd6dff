import { onAppStateChange } from '#native';
import { recordDuration } from '#platform/metrics';
import { monotonicNow } from '#platform/utilities';

export interface LoadLatencyTracker {
  /** The content is shown. Only the first time counts. */
  recordLatency: () => void;
  stop: () => void;
}

/** Measures how long a screen loads, from now on. A load that the person has left isn't recorded. */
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
