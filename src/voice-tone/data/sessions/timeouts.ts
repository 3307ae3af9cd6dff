import { MeshLineError } from '#platform/health-data';
import { TimeoutError } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';

/** Whether the service hasn't answered in time. It may still have done the work. */
export const isTimeout = (error: unknown): boolean =>
  error instanceof MeshLineError && error.networkError instanceof TimeoutError;

/** Counts 1 for an answer that was late, and 0 for any other failure. */
export function countTimeout(metric: string, error: unknown): void {
  vbmCounterMetricsRecorder.recordCounter(metric, 'ErrorRate', isTimeout(error) ? 1 : 0);
}
