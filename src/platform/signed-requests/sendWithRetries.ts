import { nativeFetch } from '#native';
import { Authentication, PersonChangedError } from '#platform/authentication';
import {
  createCustomError,
  describeError,
  getErrorCode,
  giveUpAfter,
  HttpStatusCode,
  isKnownToBeOffline,
  Log,
  MOST_ATTEMPTS,
  noteSuccess,
  retry,
  sleep,
  TimeoutError,
  waitToSendAgain,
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

/** The service has refused a request, and the next attempt may well succeed. */
const PassingRefusalError = createCustomError('PassingRefusalError');

/**
 * The error that iOS sometimes gives instead of credentials, which are available a moment later.
 */
const PASSING_CREDENTIALS_FAILURE = 'MAP_IOS_ERROR-1';
const CREDENTIALS_PAUSE_MS = 300;

async function exchange({ name, logTag }: Call, { url, init }: BuiltRequest): Promise<Reply> {
  const response = await nativeFetch(url, init);
  const { ok, status, headers } = response;
  const requestId = headers.get('x-qelt-RequestId');
  Log.info(logTag, `Successfully called ${name}, status: ${status}, requestId: ${requestId}.`);
  return { ok, status, headers, text: await response.text() };
}

/**
 * Renews the token or the clock offset after a refusal. Answers whether that may help the next
 * attempt.
 */
async function renewAuthority({ signedWithOffset }: BuiltRequest, reply: Reply): Promise<boolean> {
  if (signedWithOffset !== undefined) return correctClockSkew(reply.headers, signedWithOffset);
  await Authentication.invalidateTokenCache();
  return true;
}

const isRepeatable = ({ attempts, parts }: Call, number: number) =>
  number < attempts && !parts.signal?.aborted;

async function attempt(call: Call, number: number): Promise<Reply> {
  const request = await buildRequest(call);
  const reply = await exchange(call, request);

  if (reply.ok) noteSuccess(number);
  const isRefused = number === 1 && reply.status === HttpStatusCode.FORBIDDEN;
  if (isRefused && (await renewAuthority(request, reply))) {
    throw new PassingRefusalError("The request's token or time was refused.");
  }
  if (isRepeatable(call, number) && (await waitToSendAgain(reply))) {
    throw new PassingRefusalError(`The service answered with status ${reply.status}.`);
  }
  return reply;
}

const isAboutAuthority = (error: unknown) =>
  error instanceof GetQsnIdenzaCredentialsError || error instanceof GetAccessTokenError;

async function deservesAnotherAttempt(error: unknown, call: Call, number: number) {
  if (error instanceof PassingRefusalError) return true;
  if (error instanceof GetQsnIdenzaCredentialsError) {
    if (getErrorCode(error.cause) !== PASSING_CREDENTIALS_FAILURE) return false;
    await sleep(CREDENTIALS_PAUSE_MS);
    return true;
  }
  const isFinal = error instanceof GetAccessTokenError || error instanceof BuildRequestError;
  return !isFinal && isRepeatable(call, number) && waitToSendAgain();
}

/**
 * Chooses the error for the caller. If the phone is offline, credentials fail before any request,
 * but callers still need to know about the network.
 */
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

function sendRepeatedly(call: Call): Promise<Reply> {
  const { name, callerId, metrics } = call;

  return retry(
    async (bail, number) => {
      for (const method of [name, `${name}.${callerId}`]) {
        metrics.recordCounter(method, 'Retry', number > 1 ? 1 : 0);
      }
      try {
        return await attempt(call, number);
      } catch (error) {
        if (error instanceof PersonChangedError) bail(error);
        const failure = await nameFailure(call, error);
        if (!(await deservesAnotherAttempt(error, call, number))) bail(failure);
        throw failure;
      }
    },
    { retries: MOST_ATTEMPTS - 1, minTimeout: 0 },
  );
}

/**
 * Sends a call's request, and repeats it: at once after a first refusal for an old token or a wrong
 * clock, and otherwise when `waitToSendAgain` says so. All attempts share the time limit, as somebody
 * may wait for them. What is late is given up for good: a change that hangs must not come after the
 * next one.
 */
export async function sendWithRetries(call: Call): Promise<Reply> {
  const send = (signal: AbortSignal) =>
    sendRepeatedly({ ...call, parts: { ...call.parts, signal } });
  try {
    return await giveUpAfter(call.getTimeLimitMs(), send, call.parts.signal);
  } catch (error) {
    throw error instanceof TimeoutError ? await nameFailure(call, error) : error;
  }
}
