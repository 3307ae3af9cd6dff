import { v4 as uuid } from 'uuid';

import { Authentication } from '#platform/authentication';
import {
  HttpStatusCode,
  HttpStatusError,
  ONE_SECOND_MS,
  retry,
  timeout,
} from '#platform/utilities';

import { getZpcDependencies } from '../dependencies';
import { FetchNetworkError } from '../errors';
import type { RequestProvider } from './buildRequestProvider';

export const NETWORK_FAILURE_MESSAGE = 'Network request failed';

const TIME_LIMIT_MS = 10 * ONE_SECOND_MS;
/** Short, as the cache's old widgets stand in only when the last attempt has failed. */
const RETRY_WAIT_MS = 200;

async function exchange(url: string, init: RequestInit) {
  try {
    const response = await getZpcDependencies().fetch(url, init);
    return { ok: response.ok, status: response.status, text: await response.text() };
  } catch (error) {
    throw new FetchNetworkError(NETWORK_FAILURE_MESSAGE, error);
  }
}

async function sendOnce(provideRequest: RequestProvider): Promise<string> {
  const { url, init } = provideRequest(uuid());
  const connection = new AbortController();
  const { ok, status, text } = await timeout(
    exchange(url, { ...init, signal: connection.signal }),
    TIME_LIMIT_MS,
  ).catch((error: unknown) => {
    connection.abort();
    throw error;
  });
  if (ok) return text;

  // The refused token would otherwise be sent for up to half an hour.
  if (status === HttpStatusCode.FORBIDDEN) await Authentication.invalidateTokenCache();
  throw new HttpStatusError(`The presentation service answered with status ${status}.`, status);
}

/** The text of a good answer. A broken connection gets a second attempt, and an ill service none. */
export function executeRequest(provideRequest: RequestProvider): Promise<string> {
  return retry(() => sendOnce(provideRequest), {
    retries: 1,
    minTimeout: RETRY_WAIT_MS,
    shouldRetry: (error) => error instanceof FetchNetworkError,
  });
}
