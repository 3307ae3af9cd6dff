import { createMetrics, type MetricRecorder } from '#platform/metrics';

/** Unless told otherwise, its decorators measure only calls that were spent wholly in front. */
export function createPlanMetrics(serviceName: string): MetricRecorder {
  const recorder = createMetrics({ serviceName });
  return {
    ...recorder,
    decorateAsync: (method, always = false) => recorder.decorateAsync(method, always),
  };
}

export const fitRecMetrics = createPlanMetrics('RivuzeAppFitRec');

export const metricsRecordSuccess = (method: string) =>
  fitRecMetrics.recordCounter(method, 'SuccessRate', 1);
export const metricsRecordFailure = (method: string) =>
  fitRecMetrics.recordCounter(method, 'SuccessRate', 0);
