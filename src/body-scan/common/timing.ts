import { withTimeLimit } from '#platform/utilities';

/** What `promiseWithTimeout` rejects with. */
export const TIMED_OUT = 'Timed out';

/** After the limit the result fails with the text "Timed out". Nothing is cancelled. */
export function promiseWithTimeout<Result>(
  operation: Promise<Result>,
  limitMs: number,
): Promise<Result> {
  return withTimeLimit(operation, limitMs, () => TIMED_OUT);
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
