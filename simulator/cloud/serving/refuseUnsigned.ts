import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { poolCredentialsFor } from '../poolCredentials';
import { json } from './answers';
import { createSigner, type SignatureKind } from './createSigner';
import { requireToken } from './credentials';

const ALLOWED_SKEW_MS = 5 * 60 * 1000;

const clockAheadMs = simulatedState('cloud.signingClock', () => 0);

/** Moves the phone's clock that far behind, as the services see it that check signatures. */
export const setSigningClockAhead = (milliseconds: number) => clockAheadMs.set(milliseconds);

function refuse(errorType: string, message: string): Response {
  const response = json({ message }, 403);
  response.headers.set('x-qelt-errortype', errorType);
  response.headers.set('date', new Date(Date.now() + clockAheadMs.get()).toUTCString());
  return response;
}

/** The headers that the signature says it covers. */
function readSignedHeaders({ headers, url }: Request): Record<string, string> {
  const names = /SignedHeaders=([^,]+)/.exec(headers.get('authorization') ?? '')?.[1] ?? '';
  const signed = names
    .split(';')
    .flatMap((name) => (name ? [[name, headers.get(name) ?? '']] : []));
  return { ...Object.fromEntries(signed), host: new URL(url).host };
}

/**
 * Signs the request a second time, as the holder of this pool's credentials would have. Answers
 * the refusal if the signatures differ or the time is off, and nothing if all is well.
 */
export async function refuseUnsigned(
  request: Request,
  poolId: string,
  kind?: SignatureKind,
): Promise<Response | undefined> {
  const headers = readSignedHeaders(request);
  const valueOf = (ending: string) =>
    Object.entries(headers).find(([name]) => name.endsWith(ending))?.[1] ?? '';

  const sessionToken = valueOf('-security-token');
  const signedAt = DateTime.fromISO(valueOf('-date'));
  if (!sessionToken || !signedAt.isValid) {
    return refuse('MissingAuthenticationTokenException', 'The request is not signed.');
  }
  requireToken(sessionToken, 'account');

  const { protocol, hostname, pathname, searchParams } = new URL(request.url);
  const query = Object.fromEntries(
    [...searchParams.keys()].map((key) => [key, searchParams.getAll(key)]),
  );
  const body = await request.clone().text();
  const signer = await createSigner(poolCredentialsFor(poolId, sessionToken), {
    service: 'execute-api',
    region: poolId.split(':')[0] ?? '',
    ...kind,
  });
  const expected = await signer.sign(
    { method: request.method, protocol, hostname, path: pathname, query, headers, body },
    { signingDate: signedAt.toJSDate() },
  );

  if (expected.headers.authorization !== request.headers.get('authorization')) {
    return refuse('InvalidSignatureException', 'The signature does not match.');
  }
  if (Math.abs(Date.now() + clockAheadMs.get() - signedAt.toMillis()) > ALLOWED_SKEW_MS) {
    return refuse('InvalidSignatureException', 'The signature has expired.');
  }
  return undefined;
}
