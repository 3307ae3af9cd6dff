import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import {
  createLogger,
  executeWithTimeout,
  HttpStatusCode,
  retryableAsync,
  RetryableError,
  toError,
} from '#platform/utilities';

import {
  ArtifactError,
  createRequestInit,
  createRequestUrl,
  encodeArtifactFilter,
  readDownloadUrl,
  type ArtifactFilters,
} from './artifactService';

export const ArvexManagerKeys = {
  JOINT_MATRICES_LOW_RES_KEY: 'joint_matrices_low_res',
  SM_TRIS_BASISV_KEY: 'sm4-2_tris_basisV',
} as const;

export const ArvexKeyVersions = {
  JOINT_MATRICES_LOW_RES_VERSION_IOS: '1.0.0',
  JOINT_MATRICES_LOW_RES_VERSION_ANDROID: '1.0.0',
  SM_TRIS_BASISV_VERSION_IOS: '1.0.0',
  SM_TRIS_BASISV_VERSION_ANDROID: '1.0.0',
} as const;

export interface BodyModelArtifactRequest {
  key: string;
  metadata: ArtifactFilters;
}

const log = createLogger('VBC_ARVEX_MANAGER');

/**
 * Finds the body scan's model files. An error's `code` distinguishes network, request and service.
 */
export class BodyModelArtifactClient {
  /**
   * Gets the file's address. It asks the service on each call, and repeats the request only after a
   * failure of the service.
   */
  async getUrl(request: BodyModelArtifactRequest): Promise<string | undefined> {
    const send = retryableAsync(() => this.sendRequest(request), 'CallARVEXEndpoint', {
      retries: 3,
    });
    return readDownloadUrl(await send(), log);
  }

  parseRequestToBase64({ key, metadata }: BodyModelArtifactRequest): string {
    return encodeArtifactFilter('orvel-body', key, metadata);
  }

  /** Sends a request once. It only resolves with a successful answer. */
  async sendRequest(request: BodyModelArtifactRequest): Promise<Response> {
    const url = createRequestUrl(this.parseRequestToBase64(request), log);
    const init = createRequestInit(await Authentication.getAccessToken());
    const response = await executeWithTimeout(() => nativeFetch(url, init)).catch(
      (error: unknown) => {
        throw new ArtifactError(toError(error).message, 'CLIENT_ERROR_FAILED_REQUEST');
      },
    );
    if (response.ok) return response;

    log.debug(`Error while sending fetch request: ${response.status}`);
    throw response.status < HttpStatusCode.INTERNAL_SERVER_ERROR
      ? new ArtifactError('Bad Request', 'CLIENT_ERROR_BAD_REQUEST')
      : new RetryableError('Service Fault', 'SERVICE_ERROR');
  }
}
