import { createMetrics, type MetricRecorder } from '#platform/metrics';

const recorder = createMetrics({ serviceName: 'RivuzeAppBrask' });

/** Movement's metrics. By default, only calls that were completely in the foreground are timed. */
export const braskMetrics: MetricRecorder = {
  ...recorder,
  decorateAsync: (method, always = false) => recorder.decorateAsync(method, always),
};

export const metricsRecordSuccess = (method: string) =>
  braskMetrics.recordCounter(method, 'SuccessRate', 1);
export const metricsRecordFailure = (method: string) =>
  braskMetrics.recordCounter(method, 'SuccessRate', 0);
