import { TimeoutError } from '../errors/TimeoutError';
import { sleep } from './sleep';

/** Stands for no time limit. */
export const NonTimeout = -1;
/** Stands for no interval. */
export const NonInterval = -1;

/** The message of the error with which `timeout` reports a reached limit. */
export const TIME_OUT = 'TIME_OUT';

const DEFAULT_LIMIT_MS = 15_000;

const timeoutException = () => new TimeoutError('Timeout exception');

/**
 * Waits for an operation. After the limit, it fails with the caller's own error. The operation
 * isn't canceled.
 */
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

/**
 * Waits for an operation. After the limit, it fails with a `TimeoutError` whose message is
 * `TIME_OUT`.
 */
export function timeout<Result>(operation: Promise<Result>, limitMs: number): Promise<Result> {
  return withTimeLimit(operation, limitMs, () => new TimeoutError(TIME_OUT));
}

/**
 * Waits for a request. After the limit, it fails and the request is aborted. The caller's own signal
 * aborts it, too.
 */
export function giveUpAfter<Result>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Result>,
  callerSignal?: AbortSignal,
): Promise<Result> {
  const aborter = new AbortController();
  const abort = () => aborter.abort();
  if (callerSignal?.aborted) abort();
  callerSignal?.addEventListener('abort', abort);
  return withTimeLimit(request(aborter.signal), limitMs, () => {
    abort();
    return new TimeoutError(`There was no answer for ${limitMs} ms.`);
  }).finally(() => callerSignal?.removeEventListener('abort', abort));
}

/** Starts an operation. After the limit, it fails like `rejectAfterDelay`. */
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
