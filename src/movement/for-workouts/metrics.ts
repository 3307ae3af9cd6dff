import { createMetrics, type MetricRecorder } from '#platform/metrics';

const recorder = createMetrics({ serviceName: 'RivuzeAppBrask' });

/** Unless told otherwise, it times only calls that were spent wholly in the foreground. */
export const braskMetrics: MetricRecorder = {
  ...recorder,
  decorateAsync: (method, always = false) => recorder.decorateAsync(method, always),
};

export const metricsRecordSuccess = (method: string) =>
  braskMetrics.recordCounter(method, 'SuccessRate', 1);
export const metricsRecordFailure = (method: string) =>
  braskMetrics.recordCounter(method, 'SuccessRate', 0);
