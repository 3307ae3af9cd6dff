import { ONE_SECOND_MS, withTimeLimit } from '#platform/utilities';

/** What `promiseWithTimeout` rejects with. */
export const TIMED_OUT = 'Timed out';

/** After the limit the result fails with the text "Timed out". Nothing is cancelled. */
export function promiseWithTimeout<Result>(
  operation: Promise<Result>,
  limitMs: number,
): Promise<Result> {
  return withTimeLimit(operation, limitMs, () => TIMED_OUT);
}

interface CountdownTimer {
  /** Begins anew, also while it counts. */
  startTimer: () => void;
  cancelTimer: () => void;
  /** Undefined before the first start. 0 says that the time is over. */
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
      // The next tick is on its way before the caller hears of this one, and may cancel it.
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

/** Something that happens once. Only the first value counts, also if it takes longer than the next one. */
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
