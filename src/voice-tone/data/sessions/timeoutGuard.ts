import { withTimeLimit } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import { TimeoutGuardRejectionError } from '../records';

/** How long anybody waits for the service. */
export const SERVICE_LIMIT_MS = 7000;

/** Settles as the operation does, or rejects in time. The operation goes on. */
export function timeoutGuard<Result>(
  operation: Promise<Result>,
  milliseconds: number,
): Promise<Result> {
  return withTimeLimit(
    operation,
    milliseconds,
    () => new TimeoutGuardRejectionError('operation timed out.'),
  );
}

/** Counts 1 for an answer that came too late, and 0 for any other failure. */
export function countTimeout(metric: string, error: unknown): void {
  const isTimeout = error instanceof TimeoutGuardRejectionError;
  vbmCounterMetricsRecorder.recordCounter(metric, 'ErrorRate', isTimeout ? 1 : 0);
}
