/*
 * Wraps an asynchronous call so that its success and duration are recorded however it ends, while
 * its result or error reaches the caller unchanged.
 */
import { zpcMetricRecorder } from './metrics';
import { startStopwatch } from './startStopwatch';

/** Runs an operation, and records its "Success" and "ExecutionTime" under this method. */
export async function measured<Result>(
  method: string,
  operation: () => Promise<Result>,
  isSuccess: (result: Result) => boolean = () => true,
): Promise<Result> {
  const readElapsed = startStopwatch();
  // This stays false if the operation rejects, so a failure counts as 0 without a catch.
  let hasSucceeded = false;
  try {
    const result = await operation();
    hasSucceeded = isSuccess(result);
    return result;
  } finally {
    zpcMetricRecorder.recordCounter(method, 'Success', Number(hasSucceeded));
    const elapsedMs = readElapsed();
    if (elapsedMs !== undefined)
      zpcMetricRecorder.recordDuration(method, 'ExecutionTime', elapsedMs);
  }
}
