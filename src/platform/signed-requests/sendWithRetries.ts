import { nativeFetch } from '#native';
import { Authentication, PersonChangedError } from '#platform/authentication';
import {
  createCustomError,
  describeError,
  getErrorCode,
  HttpStatusCode,
  isKnownToBeOffline,
  Log,
  retry,
  timeout,
} from '#platform/utilities';

import { buildRequest, type BuiltRequest } from './buildRequest';
import type { Call } from './Call';
import {
  BuildRequestError,
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
  GetQsnIdenzaCredentialsError,
} from './errors';
import { cloudLog } from './log';
import { correctClockSkew } from './signing/clockSkew';

interface Reply {
  ok: boolean;
  status: HttpStatusCode;
  headers: Headers;
  text: string;
}

const FIRST_WAIT_MS = 200;
/** For what can't happen twice, however seldom the operation may be sent. */
const SAFE_ATTEMPTS = 3;

/** The service has refused the request for its token or its time, and the next one has another. */
const OutdatedRequestError = createCustomError('OutdatedRequestError');

/** How iOS now and then fails to hand out credentials that it has a moment later. */
const PASSING_CREDENTIALS_FAILURE = 'MAP_IOS_ERROR-1';

async function exchange({ name, logTag }: Call, { url, init }: BuiltRequest): Promise<Reply> {
  const response = await nativeFetch(url, init);
  const { ok, status, headers } = response;
  const requestId = headers.get('x-qelt-RequestId');
  Log.info(logTag, `Successfully called ${name}, status: ${status}, requestId: ${requestId}.`);
  return { ok, status, headers, text: await response.text() };
}

/** Whether a refusal may have been for something that the next request has anew. */
async function renewAuthority({ signedWithOffset }: BuiltRequest, reply: Reply): Promise<boolean> {
  if (signedWithOffset !== undefined) return correctClockSkew(reply.headers, signedWithOffset);
  await Authentication.invalidateTokenCache();
  return true;
}

async function attempt(call: Call, isFirst: boolean): Promise<Reply> {
  const request = await buildRequest(call);
  const reply = await timeout(exchange(call, request), call.getTimeLimitMs());

  const isRefused = reply.status === HttpStatusCode.FORBIDDEN;
  if (isFirst && isRefused && (await renewAuthority(request, reply))) {
    throw new OutdatedRequestError("The request's token or time was refused.");
  }
  return reply;
}

const isAboutAuthority = (error: unknown) =>
  error instanceof GetQsnIdenzaCredentialsError || error instanceof GetAccessTokenError;

function deservesAnotherAttempt(error: unknown): boolean {
  if (error instanceof GetQsnIdenzaCredentialsError) {
    return getErrorCode(error.cause) === PASSING_CREDENTIALS_FAILURE;
  }
  return !(error instanceof GetAccessTokenError || error instanceof BuildRequestError);
}

/** It was never sent, or was refused. */
const hasDoneNothing = (error: unknown) =>
  error instanceof OutdatedRequestError || error instanceof GetQsnIdenzaCredentialsError;

/** Offline, credentials fail before any fetch does. Callers must learn of the network all the same. */
async function nameFailure({ name, callerId }: Call, error: unknown): Promise<unknown> {
  if (error instanceof BuildRequestError) return error;

  const details = `when calling ${name} for ${callerId}. Error: ${describeError(error)}`;
  if (await isKnownToBeOffline()) {
    cloudLog.error(`Received network error ${details}`);
    return new FetchNetworkError(`NETWORK_UNREACHABLE:${name}:${callerId}`, error);
  }
  cloudLog.error(`Received error during fetch ${details}`);
  if (isAboutAuthority(error)) return error;
  return new FetchUnknownError(`UNKNOWN_ERROR:${name}:${callerId}`, error);
}

/**
 * Any answer ends the attempts, but for a first refusal that an old token or a wrong clock has
 * caused.
 */
export function sendWithRetries(call: Call): Promise<Reply> {
  const { name, callerId, metrics, attempts } = call;

  return retry(
    async (bail, number) => {
      for (const method of [name, `${name}.${callerId}`]) {
        metrics.recordCounter(method, 'Retry', number > 1 ? 1 : 0);
      }
      try {
        return await attempt(call, number === 1);
      } catch (error) {
        if (error instanceof PersonChangedError) bail(error);
        const failure = await nameFailure(call, error);
        const isSafe = hasDoneNothing(error) || number < attempts;
        if (!isSafe || !deservesAnotherAttempt(error)) bail(failure);
        throw failure;
      }
    },
    { retries: Math.max(attempts, SAFE_ATTEMPTS) - 1, minTimeout: FIRST_WAIT_MS },
  );
}
