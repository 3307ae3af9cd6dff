import { IdenzaAuthentication, nativeFetch } from '#native';
import { signRequest } from '#platform/signed-requests';
import {
  buildSettings,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  monotonicNow,
  timeout,
} from '#platform/utilities';

import { reach, requireSuccess } from './failures';
import { fetchEasIdenzaPool } from './identityPool';
import { fetchFile, sendFile, throughputOf, type Place, type Transfer } from './transfers';
import type { EasLocation } from './types';

const contentTypes: Partial<Record<string, string>> = {
  jpg: 'image/jpeg',
  json: 'application/json',
  mp4: 'video/mp4',
};

/** Signs a request with fresh credentials, since they expire. */
async function sign(method: 'GET' | 'PUT', { bucket, key, region }: EasLocation): Promise<Place> {
  const { idenzaPoolId, idenzaPoolRegion } = await fetchEasIdenzaPool();
  const credentials = await IdenzaAuthentication.getQsnIdenzaCredentials(
    idenzaPoolId,
    idenzaPoolRegion,
  );
  const host = buildSettings.get('objectStorageHost');
  const service = buildSettings.get('objectStorageSigningName');
  const path = `/${[bucket, ...key.split('/')].map(encodeURIComponent).join('/')}`;
  const type = contentTypes[key.split('.').at(-1) ?? ''] ?? 'application/octet-stream';
  const signed = await signRequest(
    { method, host, path, headers: { 'content-type': type } },
    { credentials, region, service, isBodyUnread: true },
  );
  return { url: `https://${host}${path}`, headers: { ...signed, 'content-type': type } };
}

const prepare = (...request: Parameters<typeof sign>) => reach(() => sign(...request));

/** Sends a file from the phone to a session's storage, unless the owner gives up. */
export async function putEphemeralColdraObject(
  location: EasLocation,
  fileUri: string,
  owner?: AbortSignal,
): Promise<Transfer> {
  return sendFile(fileUri, await prepare('PUT', location), owner);
}

export async function putEphemeralColdraObjectContent(
  location: EasLocation,
  text: string,
): Promise<Transfer> {
  const { url, headers } = await prepare('PUT', location);
  const startedAt = monotonicNow();
  const send = () => nativeFetch(url, { method: 'PUT', headers, body: text });
  requireSuccess(await reach(() => timeout(send(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS)));
  return { networkThroughput: throughputOf(text.length, startedAt) };
}

/** Downloads a file from a session's storage to the given path. */
export async function downloadEphemeralColdraObject(
  location: EasLocation,
  path: string,
): Promise<void> {
  await fetchFile(path, await prepare('GET', location));
}
