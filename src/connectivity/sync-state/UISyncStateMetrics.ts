/*
 * Builds recorders that measure waits for the end of a sync, each under the name of the code that
 * waits.
 */
import { createMetrics, DEVICE_PIVOTS, type Pivot } from '#platform/metrics';

export const UI_SYNC_SERVICE = 'RivuzeUISyncShell';

/** Records how long somebody waits for a sync, by the waiting code's name. */
export function createWaitForNotSyncingMetricsRecorder(
  name: string,
  pivots: readonly Pivot[] = DEVICE_PIVOTS,
) {
  const metrics = createMetrics({ serviceName: UI_SYNC_SERVICE, pivots });
  const method = `waitForNotSyncing.${name}`;

  const recordSuccessRate = (value: number) => metrics.recordCounter(method, 'SuccessRate', value);
  const recordComplete = () => void metrics.stopTimerAndRecordLatency(method);

  return {
    startLatencyTimer: () => metrics.startLatencyTimer(method),
    recordSuccessRate,
    recordComplete,
    // Ends the timer too, so failed waits count towards latency. The error is counted under the
    // bare name, the other two values under the prefixed one.
    recordObservableError() {
      metrics.recordCounter(name, 'ObservableError');
      recordComplete();
      recordSuccessRate(0);
    },
  };
}
