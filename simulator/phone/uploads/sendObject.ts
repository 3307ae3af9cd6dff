import { toUint8Array } from 'js-base64';

import type { CloudStorageCredentials, CloudStorageSettings } from '#native';
import { createSigner, simulatedSettings } from '#simulator/cloud';

import { nativeError } from '../bridge/nativeError';
import { requestAsPhone } from '../bridge/phoneRequests';
import type { StoredFile } from '../modules/files/fileStore';
import { tellPhoneEvent } from '../modules/phoneEvents';

const { objectStorageHost: HOST, objectStorageSigningName: SIGNING_NAME } = simulatedSettings;

interface Destination {
  credentials: CloudStorageCredentials;
  settings: Pick<CloudStorageSettings, 'bucket' | 'region' | 'sseKeyId'>;
  key: string;
}

export interface Content {
  type: string;
  body: string | Uint8Array<ArrayBuffer>;
}

/** The content to upload. A film has none here, so it's the name of what it shows. */
export function contentOf({ content, shows = '' }: StoredFile): Content['body'] {
  return content === undefined ? shows : new Uint8Array(toUint8Array(content));
}

/** Uploads an object. Rejects unless the storage has it. */
export async function sendObject(
  { credentials, settings: { bucket, region, sseKeyId }, key }: Destination,
  { type, body }: Content,
  signal?: AbortSignal,
): Promise<void> {
  if (body.length === 0) tellPhoneEvent('onUploadEmptyObject');

  const path = `/${[bucket, ...key.split('/')].map(encodeURIComponent).join('/')}`;
  const kind = { service: SIGNING_NAME, region, uriEscapePath: false };
  const signer = await createSigner(credentials, kind);
  const headers = { host: HOST, 'content-type': type, 'x-encryption-key-id': sseKeyId };
  const request = { method: 'PUT', protocol: 'https:', hostname: HOST, path, headers, body };
  const signed = await signer.sign(request);

  const { host: _, ...sent } = signed.headers;
  const response = await requestAsPhone(`https://${HOST}${path}`, {
    method: 'PUT',
    headers: sent,
    body,
    signal,
  });
  if (response.ok) return;

  const refusal: unknown = await response.json().catch(() => null);
  throw nativeError(String(Reflect.get(Object(refusal), 'code') ?? `HTTP_${response.status}`));
}
