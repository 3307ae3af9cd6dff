/*
 * Sends one request and returns the text of its answer, within a time limit. A broken exchange and
 * an answer with an error status give different error types, and callers recognize the former by
 * its fixed message.
 */
import { v4 as uuid } from 'uuid';

import { Authentication } from '#platform/authentication';
import { ANSWER_LIMIT_MS, giveUpAfter, HttpStatusCode, HttpStatusError } from '#platform/utilities';

import { getZpcDependencies } from '../dependencies';
import { FetchNetworkError } from '../errors';
import type { RequestProvider } from './buildRequestProvider';

export const NETWORK_FAILURE_MESSAGE = 'Network request failed';

async function exchange(url: string, init: RequestInit) {
  try {
    const response = await getZpcDependencies().fetch(url, init);
    // The body is read inside the try, so a connection that breaks off after the headers also
    // counts as a network failure.
    return { ok: response.ok, status: response.status, text: await response.text() };
  } catch (error) {
    throw new FetchNetworkError(NETWORK_FAILURE_MESSAGE, error);
  }
}

/** The text of a good answer. */
export async function executeRequest(provideRequest: RequestProvider): Promise<string> {
  // Each call gets a new id, even if the provider is reused.
  const { url, init } = provideRequest(uuid());
  const { ok, status, text } = await giveUpAfter(ANSWER_LIMIT_MS, (signal) =>
    exchange(url, { ...init, signal }),
  );
  if (ok) return text;

  // The refused token would otherwise be sent for up to half an hour.
  if (status === HttpStatusCode.FORBIDDEN) await Authentication.invalidateTokenCache();
  throw new HttpStatusError(`The presentation service answered with status ${status}.`, status);
}
