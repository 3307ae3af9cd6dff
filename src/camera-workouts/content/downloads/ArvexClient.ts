import * as v from 'valibot';

import {
  aiwMetricsClient,
  ComponentTag,
  getArtifactsAddress,
  remoteConfig,
} from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { isIOS } from '#native';
import { encodeArtifactFilter } from '#platform/artifacts';
import {
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  fetchWithTimeoutAndRetry,
  ifReadable,
  parseJson,
  timeout,
} from '#platform/utilities';

import { AiwModelKey, type ArvexArtifact } from './artifacts';

const ArtifactMetadata = v.object({
  /** The identifier, which is different for each version. */
  arvexArtifactIdentifier: v.string(),
  /** A signed address, which is only valid for a while. */
  downloadUrl: v.string(),
  /** The checksum of the file as it's downloaded. */
  checksum: ifReadable(v.object({ md5: v.string() })),
});
export type ArtifactMetadata = v.InferOutput<typeof ArtifactMetadata>;

const log = AiwLogger.withTag(ComponentTag.ArvexManager);

function getVersion(key: AiwModelKey): string {
  const system = isIOS() ? 'IOS' : 'ANDROID';
  const { current } = remoteConfig;
  if (key === AiwModelKey.POSE_MSRA) return current[`ARVEX_POSE_VERSION_${system}`];
  if (key === AiwModelKey.REPS_COUNT) return current[`ARVEX_REPS_COUNT_VERSION_${system}`];
  return current[`ARVEX_FORM_MODEL_VERSION_${system}`];
}

async function getArtifactUrl(
  { key, filter }: ArvexArtifact,
  accessToken: string,
  signal?: AbortSignal,
): Promise<ArtifactMetadata> {
  log.debug(`Asking for the artifact ${key}`);
  const question = encodeArtifactFilter(remoteConfig.current.ARVEX_ARTIFACT_TYPE, key, filter);
  const response = await fetchWithTimeoutAndRetry({
    // The service needs the Base64 text without percent-encoding.
    url: `${getArtifactsAddress()}?artifactFilter=${question}`,
    requestInit: {
      headers: { 'x-qlt-access-token': accessToken },
      cache: 'no-store',
      signal,
    },
    timeoutMillis: DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
    maxAttempts: remoteConfig.current.FETCH_DEFAULT_MAXIMUM_ATTEMPTS,
    // The request continues when the application goes to the background. Only the end of the
    // workout cancels it.
    bailOnExit: false,
  });
  const metadata = parseJson(
    await timeout(response.text(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS),
    ArtifactMetadata,
  );
  if (metadata) return metadata;
  throw new Error(`What the service tells of the artifact ${key} can't be read`);
}

/** Asks the artifact service for the newest file of an artifact. */
export const ArvexClient = {
  getArtifactUrl: aiwMetricsClient.successAndTimeDecorateAsync(
    'getColdraDownloadUrl',
    getArtifactUrl,
  ),

  /** The artifact of a model, in the configured version and for this phone's system. */
  getArtifactFromModelKey(key: AiwModelKey): ArvexArtifact {
    const system = isIOS() ? 'ios' : 'android';
    return {
      key: `${key}-${system}`,
      fileExtension: isIOS() ? '.mlmodel' : '.tflite',
      filter: { os: [system], version: [getVersion(key)] },
      compressed: false,
    };
  },
};
