import { describeError, HttpStatusCode, type RetryOptions } from '#platform/utilities';

import { log } from '../log';

const RETRYABLE_STATUSES: ReadonlySet<number> = new Set([
  HttpStatusCode.REQUEST_TIMEOUT,
  HttpStatusCode.INTERNAL_SERVER_ERROR,
  HttpStatusCode.BAD_GATEWAY,
  HttpStatusCode.SERVICE_UNAVAILABLE,
  HttpStatusCode.GATEWAY_TIMEOUT,
]);

const DEFAULT_RETRY_OPTIONS = {
  retries: 1,
  minTimeout: 100,
  maxTimeout: 1000,
  factor: 2,
  randomize: true,
  onRetry: (error: unknown) =>
    log.error(
      `Received an error while executing the request: ${describeError(error)}. Retrying...`,
    ),
} satisfies RetryOptions;

/** The options for repeated requests to the bedside device's services. */
export const getRetryOptions = (overrides: RetryOptions = {}): RetryOptions => ({
  ...DEFAULT_RETRY_OPTIONS,
  ...overrides,
});

/** Whether a repeated request may succeed after an answer with this status. */
export const shouldRetryDefault = (status: number) => RETRYABLE_STATUSES.has(status);
