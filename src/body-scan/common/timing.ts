import { ONE_SECOND_MS, withTimeLimit } from '#platform/utilities';

/** The text with which `promiseWithTimeout` rejects. */
export const TIMED_OUT = 'Timed out';

/** Fails with the text "Timed out" after the limit. The operation isn't canceled. */
export function promiseWithTimeout<Result>(
  operation: Promise<Result>,
  limitMs: number,
): Promise<Result> {
  return withTimeLimit(operation, limitMs, () => TIMED_OUT);
}

interface CountdownTimer {
  /** Starts the count, or starts it over. */
  startTimer: () => void;
  cancelTimer: () => void;
  /** The remaining seconds. Undefined before the first start, and 0 when the time is over. */
  secondsRemaining: () => number | undefined;
}

/** Counts down to 0, and tells each second what remains. */
export function createTimer(
  onTick: (secondsRemaining: number) => void,
  seconds: number,
): CountdownTimer {
  let remaining: number | undefined;
  let pendingTick: ReturnType<typeof setTimeout> | undefined;

  function count(from: number) {
    remaining = from;
    if (from <= 0) return;
    pendingTick = setTimeout(() => {
      // The next tick is planned before the caller hears of this one, and may cancel it.
      count(from - 1);
      onTick(from - 1);
    }, ONE_SECOND_MS);
  }

  const cancelTimer = () => clearTimeout(pendingTick);

  return {
    startTimer() {
      cancelTimer();
      count(seconds);
    },
    cancelTimer,
    secondsRemaining: () => remaining,
  };
}

/**
 * An event that happens once. Only the first value counts, even if it takes longer than the next
 * one.
 */
export class Eventable<Value> {
  isResolved = false;
  readonly promise: Promise<Value>;
  #settle: (value: Value | Promise<Value>) => void = () => {};

  constructor() {
    this.promise = new Promise((resolve) => {
      this.#settle = resolve;
    });
  }

  resolve(value: Value | Promise<Value>): void {
    this.isResolved = true;
    this.#settle(value);
  }
}
