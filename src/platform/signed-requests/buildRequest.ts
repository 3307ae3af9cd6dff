/*
 * Turns a call into the URL and fetch options for one attempt. The request is assembled first, and
 * then the pool decides its authority: with a pool, credentials sign the finished request, and
 * without one, authorization headers are merged in. Each stage wraps its failures in its own error
 * class, by which `sendWithRetries` decides about another attempt. No state is kept here, so a
 * renewed token or clock offset counts from the next attempt.
 */
import type { IdenzaCredentials } from '#native';
import { Authentication, IdenzaAuthentication } from '#platform/authentication';
import { describeError, executeWithTimeout, getErrorCode } from '#platform/utilities';

import type { Call } from './Call';
import { BuildRequestError, GetAccessTokenError, GetQsnIdenzaCredentialsError } from './errors';
import type { IdentityPool } from './OperationDescription';
import { getClockOffset } from './signing/clockSkew';
import { signRequest, type UnsignedRequest } from './signing/signRequest';

export interface BuiltRequest {
  url: string;
  init: RequestInit;
  /** The clock offset that the signature used. Undefined if the request isn't signed. */
  signedWithOffset?: number;
}

async function getCredentials(
  call: Call,
  { id, region }: IdentityPool,
): Promise<IdenzaCredentials> {
  const askPhone = call.metrics.decorateAsync('getQsnIdenzaCredentials')(() =>
    executeWithTimeout(() => IdenzaAuthentication.getQsnIdenzaCredentials(id, region)),
  );
  try {
    return await askPhone();
  } catch (error) {
    const reason = getErrorCode(error) ?? describeError(error);
    // The original error must stay the cause, because the retry code reads its code to recognise a
    // failure that passes.
    throw new GetQsnIdenzaCredentialsError(`No credentials for ${call.name}: ${reason}`, error);
  }
}

async function authorizeForPerson({ name, authorize, parts }: Call) {
  const { personId } = parts;
  try {
    // Without this `await`, a rejection would escape the catch below and lose its
    // `GetAccessTokenError`.
    if (authorize) return await authorize();
    const token = await (personId === undefined
      ? Authentication.getAccessToken()
      : Authentication.getAccessTokenForPerson(personId));
    return { map: token };
  } catch (error) {
    throw new GetAccessTokenError(`No access token for ${name}: ${describeError(error)}`, error);
  }
}

/**
 * Settings that throw when read end up here too. A `BuildRequestError` is final, so the call isn't
 * repeated.
 */
async function building<Result>({ name }: Call, build: () => Result | Promise<Result>) {
  try {
    return await build();
  } catch (error) {
    throw new BuildRequestError(`Could not build ${name}: ${describeError(error)}`, error);
  }
}

function assemble(call: Call): UnsignedRequest {
  const { path = '', body, headers: added } = call.parts;
  // Later entries win, so a call's own headers can replace these defaults.
  const headers = {
    accept: 'application/json',
    ...(body !== undefined && { 'content-type': 'application/json' }),
    ...(call.getApiKey && { 'x-api-key': call.getApiKey() }),
    ...added,
  };
  // The paths already begin with a slash.
  const host = call.getHost().replaceAll(/^https:\/\/|\/$/g, '');
  return { method: call.method, host, path: call.path + path, headers, body };
}

/** Builds the request for an attempt, with new credentials and the latest clock offset. */
export async function buildRequest(call: Call): Promise<BuiltRequest> {
  const request = await building(call, () => assemble(call));
  const pool = await building(call, call.getPool);
  const { method, host, path, body } = request;
  const url = `https://${host}${path}`;
  const init = { method, body, signal: call.parts.signal };

  if (!pool) {
    const authority = await authorizeForPerson(call);
    // A late token may belong to the next person.
    call.ensureSamePerson();
    const headers = { ...request.headers, ...authority };
    // These headers may be cookies, so the phone's own are left out.
    return { url, init: { ...init, headers, ...(call.authorize && { credentials: 'omit' }) } };
  }

  const credentials = await getCredentials(call, pool);
  // `signRequest` reads the offset again before its first await, so both values agree. Keep awaits
  // out of this gap. If this is 0 and the service is ten minutes ahead, the difference exceeds the
  // four-minute threshold, and a refused first attempt is signed anew.
  const signedWithOffset = getClockOffset();
  const headers = await building(call, () =>
    signRequest(request, { credentials, region: pool.region }),
  );
  return { url, init: { ...init, headers }, signedWithOffset };
}
