import { toUint8Array } from 'js-base64';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import { refuseUnsigned } from '../../serving/refuseUnsigned';
import type { Route, Service } from '../../serving/Service';
import { readToken } from '../../tokens';
import { buckets, poolOf } from './buckets';
import { findObject, putObject } from './objectStore';

const HOST = 'objects.simulated.test';
const SIGNING_NAME = 'storage';

const isKeyLost = simulatedState('cloud.objectStorage.isKeyLost', () => false);

/** Loses the encryption key. Until it is back, buckets that need it accept no writes. */
export const loseStorageKey = (isLost = true) => isKeyLost.set(isLost);

function refuseKey({ headers }: Request, bucket: string): Response | undefined {
  const keyId = buckets.find(({ name }) => name === bucket)?.keyId;
  if (!keyId || (headers.get('x-encryption-key-id') === keyId && !isKeyLost.get()))
    return undefined;
  return json({ code: 'KMS', message: 'There is no such encryption key.' }, 400);
}

/** An account reaches only the keys that begin with its id. */
function requireOwnKey({ headers }: Request, key: string) {
  const [, token = ''] = [...headers].find(([name]) => name.endsWith('-security-token')) ?? [];
  const accountId = readToken(token)?.accountId;
  if (!key.startsWith(`${accountId}/`)) throw new Refusal(403, "The key is another account's.");
}

/** Runs the route for whoever has signed with credentials of the bucket's pool. */
function signed(
  answer: (request: Request, place: { bucket: string; key: string }) => ReturnType<Route>,
): Route {
  return async (request, { bucket = '', key = '' }) => {
    const known = buckets.find(({ name }) => name === bucket);
    if (!known) throw new Refusal(404, 'There is no such bucket.');

    const kind = { service: SIGNING_NAME, region: known.region, uriEscapePath: false };
    const refusal = await refuseUnsigned(request, poolOf(known, key), kind);
    if (refusal) return refusal;
    requireOwnKey(request, key);
    return answer(request, { bucket, key });
  };
}

/**
 * Files on their way, for every feature that films: an address is host, bucket and key. It takes the
 * credentials of the bucket's pool for as long as their token holds, which is an hour.
 */
export const objectStorage = {
  host: HOST,
  settings: { objectStorageHost: HOST, objectStorageSigningName: SIGNING_NAME },
  routes: {
    'PUT /:bucket/:key*': signed(async (request, place) => {
      const refusal = refuseKey(request, place.bucket);
      if (refusal) return refusal;
      const contentType = request.headers.get('content-type') ?? 'application/octet-stream';
      putObject(place, new Uint8Array(await request.arrayBuffer()), contentType);
      return new Response(null, { status: 200 });
    }),

    'GET /:bucket/:key*': signed((_, place) => {
      const found = findObject(place);
      if (!found) throw new Refusal(404, 'There is no such object.');
      return new Response(new Uint8Array(toUint8Array(found.content)), {
        headers: { 'content-type': found.contentType, 'content-length': String(found.size) },
      });
    }),
  },
} satisfies Service;
