import { isIOS } from '#native';
import {
  createLogger,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  fetchWithTimeoutAndRetry,
} from '#platform/utilities';

import {
  createRequestInit,
  createRequestUrl,
  encodeArtifactFilter,
  readDownloadUrl,
  type ArtifactFilters,
} from './artifactService';
import { ARVEX_CONSTS, MODEL_VERSION } from './voiceModels';

const log = createLogger(ARVEX_CONSTS.LOG_TAG);

/** Finds the speech and emotion models of voice tone. */
export class VoiceModelArtifactClient {
  /**
   * Gets the file's address. It asks the service on each call, and repeats the request if there is
   * no answer, but not after a refusal.
   */
  async getUrl(
    artifactKey: string,
    modelName: string,
    accessToken: string,
  ): Promise<string | undefined> {
    const encodedFilter = this.parseRequestToBase64(artifactKey, this.getFilters(modelName));
    log.debug(`Base64 request: ${encodedFilter}`);

    const response = await fetchWithTimeoutAndRetry({
      url: createRequestUrl(encodedFilter, log),
      requestInit: createRequestInit(accessToken),
      timeoutMillis: DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
    });
    return readDownloadUrl(response, log);
  }

  getFilters(modelName: string): ArtifactFilters {
    const version = this.getVersion();
    log.debug(`ARVEX uses model version: ${version}`);
    return { os: [isIOS() ? 'ios' : 'android'], version: [version], name: [modelName] };
  }

  parseRequestToBase64(artifactKey: string, filters: ArtifactFilters): string {
    return encodeArtifactFilter('orvel-vbm', artifactKey, filters);
  }

  getVersion(): string {
    return MODEL_VERSION;
  }
}
