/** Not built yet: it has no limit. After it, the result fails with the text "Timed out". */
export function promiseWithTimeout<Result>(
  operation: Promise<Result>,
  _limitMs: number,
): Promise<Result> {
  return operation;
}

export interface CountdownTimer {
  startTimer: () => void;
  cancelTimer: () => void;
  /** Undefined before the first start. 0 says that the time is over. */
  secondsRemaining: () => number | undefined;
}

/** Not built yet: it never ticks. */
export function createTimer(
  _onTick: (secondsRemaining: number) => void,
  seconds: number,
): CountdownTimer {
  return { startTimer() {}, cancelTimer() {}, secondsRemaining: () => seconds };
}

/** Something that happens once. Only the first value counts. */
export class Eventable<Value> {
  isResolved = false;
  readonly promise: Promise<Value>;
  #settle: (value: Value) => void = () => {};

  constructor() {
    this.promise = new Promise((resolve) => {
      this.#settle = resolve;
    });
  }

  resolve(value: Value): void {
    this.isResolved = true;
    this.#settle(value);
  }
}
