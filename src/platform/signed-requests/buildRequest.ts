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
  /** Unset for a request that isn't signed. */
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
    throw new GetQsnIdenzaCredentialsError(`No credentials for ${call.name}: ${reason}`, error);
  }
}

async function getAccessToken({ name }: Call, personId: string | undefined): Promise<string> {
  try {
    return personId === undefined
      ? await Authentication.getAccessToken()
      : await Authentication.getAccessTokenForPerson(personId);
  } catch (error) {
    throw new GetAccessTokenError(`No access token for ${name}: ${describeError(error)}`, error);
  }
}

async function building<Result>({ name }: Call, build: () => Result | Promise<Result>) {
  try {
    return await build();
  } catch (error) {
    throw new BuildRequestError(`Could not build ${name}: ${describeError(error)}`, error);
  }
}

function assemble(call: Call): UnsignedRequest & { personId?: string } {
  const { path = '', body, personId, headers: added } = call.getParts();
  const headers = {
    accept: 'application/json',
    'content-type': 'application/json',
    ...(call.getApiKey && { 'x-api-key': call.getApiKey() }),
    ...added,
  };
  const { method } = call;
  return { method, host: call.getHost(), path: call.path + path, headers, body, personId };
}

/** Anew for each attempt: with fresh credentials, and with the clock as it is known by then. */
export async function buildRequest(call: Call): Promise<BuiltRequest> {
  const request = await building(call, () => assemble(call));
  const pool = await building(call, call.getPool);
  const { method, host, path, body, personId } = request;
  const url = `https://${host}${path}`;

  if (!pool) {
    const headers = { ...request.headers, map: await getAccessToken(call, personId) };
    return { url, init: { method, headers, body } };
  }

  const credentials = await getCredentials(call, pool);
  const signedWithOffset = getClockOffset();
  const headers = await building(call, () =>
    signRequest(request, { credentials, region: pool.region }),
  );
  return { url, init: { method, headers, body }, signedWithOffset };
}
