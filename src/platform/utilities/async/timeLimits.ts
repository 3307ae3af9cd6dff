import { TimeoutError } from '../errors/TimeoutError';
import { sleep } from './sleep';

/** In the place of a time limit: there is none. */
export const NonTimeout = -1;
/** In the place of an interval: there is none. */
export const NonInterval = -1;

/** The message of the error by which `timeout` reports that the time ran out. */
export const TIME_OUT = 'TIME_OUT';

const DEFAULT_LIMIT_MS = 15_000;

const timeoutException = () => new TimeoutError('Timeout exception');

/** The operation's outcome, or the caller's own error after the limit. Nothing is cancelled. */
export function withTimeLimit<Result>(
  operation: Promise<Result>,
  limitMs: number,
  createError: () => unknown,
): Promise<Result> {
  if (limitMs === NonTimeout) return operation;

  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(createError()), limitMs);
    operation.finally(() => clearTimeout(timer)).then(resolve, reject);
  });
}

/** Fails after the limit with a `TimeoutError` whose message is `TIME_OUT`. */
export function timeout<Result>(operation: Promise<Result>, limitMs: number): Promise<Result> {
  return withTimeLimit(operation, limitMs, () => new TimeoutError(TIME_OUT));
}

/** At the limit the request fails, and is aborted. */
export function giveUpAfter<Result>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const aborter = new AbortController();
  return withTimeLimit(request(aborter.signal), limitMs, () => {
    aborter.abort();
    return new TimeoutError(`There was no answer for ${limitMs} ms.`);
  });
}

/** Starts the operation, and fails after the limit as `rejectAfterDelay` does. */
export async function executeWithTimeout<Result>(
  operation: () => Promise<Result>,
  limitMs = DEFAULT_LIMIT_MS,
): Promise<Result> {
  return withTimeLimit(operation(), limitMs, timeoutException);
}

export async function rejectAfterDelay(delayMs: number): Promise<never> {
  await sleep(delayMs);
  throw timeoutException();
}
