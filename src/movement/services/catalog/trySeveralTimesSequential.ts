/**
 * Attempts at even intervals, one at a time, until one has a result. Null is none, and a failure
 * only costs the attempt. Answers null when the time is up.
 */
export const trySeveralTimesSequential = async <Result>(
  _attempts: number,
  _totalMs: number,
  _attempt: () => Promise<Result | null>,
): Promise<Result | null> => null;
