import { describeError, monotonicNow } from '#platform/utilities';

import type { RunStatus } from '../telemetry/cardMetrics';
import { homePageLog as log } from '../telemetry/logs';
import { computeElapseTime, IN_BACKGROUND } from './elapsedTime';

const timedOutToken = Symbol('timed_out');

function timeoutStatus(hasData: boolean, elapsedMs: number): RunStatus {
  if (elapsedMs !== IN_BACKGROUND) return hasData ? 'TimeoutWithData' : 'TimeoutWithoutData';

  log.info('[generatorUtils] timeout because app was in the background');
  return 'TimeoutBackground';
}

/**
 * Ends a generator after the step that it's in, and tells `onLate` what that step brings. This is
 * never awaited, as a generator that hangs can't end.
 */
function leaveBehind<Value>(
  generator: AsyncGenerator<Value | undefined, unknown>,
  step: Promise<IteratorResult<Value | undefined, Value | void>>,
  status: RunStatus,
  onLate?: (value?: Value) => void,
): void {
  Promise.all([step, generator.return(status)]).then(
    // A step that brings no value, but isn't the last, tells nothing.
    ([{ value, done }]) => (value || done) && onLate?.(value || undefined),
    (error: unknown) => {
      log.warn(`[generatorUtils] a generator failed after its timeout: ${describeError(error)}`);
    },
  );
}

/**
 * Yields each value that is set, with the milliseconds since the one before. The time-out counts
 * for the whole run. What the generator is working on by then goes to `onLate`. `onComplete` isn't
 * called when the generator throws or the consumer stops.
 */
export async function* asyncGeneratorWithTimeout<Value>(
  generator: AsyncGenerator<Value | undefined, Value | void>,
  timeoutMs: number,
  onComplete: (status: RunStatus, elapsedMs: number) => void,
  onLate?: (value?: Value) => void,
): AsyncGenerator<[value: Value, elapsedMs: number], void> {
  const start = monotonicNow();
  let lastValueAt = start;
  let hasData = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timedOut = new Promise<typeof timedOutToken>((resolve) => {
    timer = setTimeout(() => resolve(timedOutToken), timeoutMs);
  });

  try {
    for (;;) {
      const step = generator.next();
      const result = await Promise.race([timedOut, step]);
      if (result === timedOutToken) {
        const elapsedMs = computeElapseTime(start);
        const status = timeoutStatus(hasData, elapsedMs);
        leaveBehind(generator, step, status, onLate);
        return onComplete(status, elapsedMs);
      }

      if (result.value) {
        hasData = true;
        yield [result.value, computeElapseTime(lastValueAt)];
        lastValueAt = monotonicNow();
      }
      if (result.done) {
        const status = hasData ? 'FullyLoadedWithData' : 'FullyLoadedWithoutData';
        return onComplete(status, computeElapseTime(start));
      }
    }
  } finally {
    clearTimeout(timer);
  }
}
