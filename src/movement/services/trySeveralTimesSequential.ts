import { braskMetrics } from '#movement/for-workouts';
import { describeError, monotonicNow, sleep, timeout } from '#platform/utilities';

import { describeObject, log } from '../base/log';

/**
 * Repeats an attempt at even intervals, one at a time, until there is a result. Null counts as
 * none, and a failure only ends that attempt. Resolves with null when the time is up.
 */
export async function trySeveralTimesSequential<Result>(
  attempts: number,
  totalMs: number,
  attempt: () => Promise<Result | null>,
): Promise<Result | null> {
  const spacing = Math.ceil(totalMs / attempts);
  const end = monotonicNow() + totalMs;

  for (let number = 1; ; number += 1) {
    const startedAt = monotonicNow();
    log.debug(`Try ${number} attempt out of ${attempts}`);
    braskMetrics.recordCounter('assessment.getStatusRetry.attempt', 'Count', number);
    try {
      const result = await timeout(attempt(), Math.max(end - startedAt, 0));
      if (result !== null) {
        log.debug(`Retrier finished with ${describeObject(result)}`);
        return result;
      }
    } catch (error) {
      log.error(`runFunc failed: ${describeError(error)}`);
    }
    const wait = Math.max(startedAt + spacing - monotonicNow(), 0);
    if (monotonicNow() + wait >= end) return null;
    await sleep(wait);
  }
}
