import { nativeFetch } from '#native';

import { timeout } from '../async/timeLimits';
import { retryWithTimeout } from '../async/withRetryAndTimeout';
import { describeError } from '../errors/describeError';
import { createLogger } from '../phone/Log';
import { withoutQuery } from './withoutQuery';

export const ARVEX_TIMEOUT_MILLIS = 5000;

export const FetchConsts = {
  DEFAULT_TIMEOUT: ARVEX_TIMEOUT_MILLIS,
  DEFAULT_MAXIMUM_ATTEMPTS: 3,
} as const;

/** How much of an error page is quoted. It can be long, and its beginning is enough. */
const QUOTED_BODY_LENGTH = 500;

const log = createLogger('FetchUtils');

interface FetchOptions {
  url: string;
  requestInit?: RequestInit;
  /** The time limit for each attempt. */
  timeoutMillis?: number;
  /** The number of further attempts after the first. */
  maxAttempts?: number;
  bailOnExit?: boolean;
}

/** The service has answered, with a status that isn't OK. */
export class HttpStatusError extends Error {
  readonly status: number;

  constructor(message: string, status: number) {
    super(message);
    this.status = status;
  }
}

/**
 * Sends a request, and repeats it if there is no answer. An answer ends this: if it isn't
 * successful, it's an error.
 */
export async function fetchWithTimeoutAndRetry({
  url,
  requestInit,
  timeoutMillis = FetchConsts.DEFAULT_TIMEOUT,
  maxAttempts = FetchConsts.DEFAULT_MAXIMUM_ATTEMPTS,
  bailOnExit = true,
}: FetchOptions): Promise<Response> {
  const address = withoutQuery(url);
  log.debug(`Calling API URL: ${address}`);

  const response = await retryWithTimeout(() => nativeFetch(url, requestInit), {
    timeout: timeoutMillis,
    retries: maxAttempts,
    bailOnExit,
    shouldRetry: () => !requestInit?.signal?.aborted,
    onRetry: (error) =>
      log.error(`Got error when fetching ${address}: ${describeError(error)}, trying again`),
  });
  if (response.ok) return response;

  const { status } = response;
  const body = await timeout(response.text(), timeoutMillis).catch(() => '');
  // Only the method is logged, because headers and body contain tokens and health data.
  const options = JSON.stringify({ method: requestInit?.method ?? 'GET' });
  const failure = `Request to ${address} failed with status ${status}, options: ${options}, error: ${body.slice(0, QUOTED_BODY_LENGTH)}`;
  log.error(failure);

  const error = new HttpStatusError(`${failure}, ${status}`, status);
  log.error(`Error inside fetchUtils Fetch: ${error.message}`);
  throw error;
}
