import { withTimeLimit } from '#platform/utilities';

export type Outcome<Value> =
  | { kind: 'success'; value: Value }
  | { kind: 'timedOut'; timeoutMillis: number }
  | { kind: 'error'; error: unknown };

const TIME_IS_UP = Symbol('time is up');

/**
 * Runs a feature's code, and returns how it ended. If it takes too long, nobody waits for it any
 * more.
 */
export async function runWithinLimit<Value>(
  work: () => Promise<Value>,
  timeoutMillis: number,
): Promise<Outcome<Value>> {
  try {
    return { kind: 'success', value: await withTimeLimit(work(), timeoutMillis, () => TIME_IS_UP) };
  } catch (error) {
    return error === TIME_IS_UP ? { kind: 'timedOut', timeoutMillis } : { kind: 'error', error };
  }
}
