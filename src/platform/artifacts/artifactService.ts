import { Base64 } from 'js-base64';
import * as v from 'valibot';

import {
  buildSettings,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  parseJson,
  timeout,
  withoutQuery,
  type Logger,
} from '#platform/utilities';

/**
 * Filters that select one of the artifacts with the same key: `{ os: ['ios'], version: ['1.0.0']
 * }`.
 */
export type ArtifactFilters = Readonly<Record<string, unknown>>;

type ArtifactErrorCode =
  | 'CLIENT_ERROR_FAILED_REQUEST'
  | 'CLIENT_ERROR_BAD_REQUEST'
  | 'SERVICE_ERROR';

export class ArtifactError extends Error {
  override name = 'ArtifactError';
  readonly code: ArtifactErrorCode;

  constructor(message: string, code: ArtifactErrorCode) {
    super(message);
    this.code = code;
  }
}

const Answer = v.object({ downloadUrl: v.nullish(v.string()) });

export function encodeArtifactFilter(
  artifactType: string,
  artifactKey: string,
  filters: ArtifactFilters,
): string {
  return Base64.encode(JSON.stringify({ artifactType, artifactKey, filters }));
}

export function createRequestUrl(encodedFilter: string, log: Logger): string {
  const address = `${buildSettings.get('artifactsEndpoint')}/v2/deviceArtifacts/`;
  log.debug(`Request: GET ${address}`);
  // The service reads the Base64 text directly, without percent-encoding.
  return `${address}?artifactFilter=${encodedFilter}`;
}

export function createRequestInit(accessToken: string): RequestInit {
  return { method: 'GET', headers: { 'x-qlt-access-token': accessToken } };
}

/** Reads the download address. Undefined if the answer has none. */
export async function readDownloadUrl(
  response: Response,
  log: Logger,
): Promise<string | undefined> {
  const answer = parseJson(
    await timeout(response.text(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS),
    Answer,
  );
  if (!answer) throw new ArtifactError("The service's answer can't be read.", 'SERVICE_ERROR');

  const downloadUrl = answer.downloadUrl ?? undefined;
  // The query isn't logged, because it is a signature that lets anybody download the file.
  log.debug(`Download Url: ${downloadUrl && withoutQuery(downloadUrl)}`);
  return downloadUrl;
}
