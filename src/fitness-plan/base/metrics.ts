/*
 * Records 1 for a success and 0 for a failure under one name, so that their average is the success
 * rate.
 */
import { createMetrics } from '#platform/metrics';

export const fitRecMetrics = createMetrics({ serviceName: 'RivuzeAppFitRec' });

export const metricsRecordSuccess = (method: string) =>
  fitRecMetrics.recordCounter(method, 'SuccessRate', 1);
export const metricsRecordFailure = (method: string) =>
  fitRecMetrics.recordCounter(method, 'SuccessRate', 0);
