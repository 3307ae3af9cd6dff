import { nativeFetch } from '#native';
import { giveUpAfter, HttpStatusError, ONE_SECOND_MS, withoutQuery } from '#platform/utilities';

import { sdkModuleInjectionManager } from '../../configuration/sdkModuleInjectionManager';
import { AMPLITUDE } from './amplitudeSettings';

const TIME_LIMIT_MS = 10 * ONE_SECOND_MS;
const CONTENT_TYPE = 'CONTENT_TYPE_HEADER';

type HeaderMap = Readonly<Record<string, string>>;

interface AnalyticsRequest {
  operationName: 'POST';
  /** The event as JSON text. */
  body: { event: string };
  headers?: HeaderMap;
}

export interface AnalyticsOptions {
  timeLimitMs?: number;
}

interface ListSDKDataService {
  post: (url: string, request: AnalyticsRequest, options?: AnalyticsOptions) => Promise<void>;
}

const DefaultListSDKDataService: ListSDKDataService = {
  /** The event is in the address, so the body is empty. */
  async post(url, { headers = {} }, { timeLimitMs = TIME_LIMIT_MS } = {}) {
    const { [CONTENT_TYPE]: contentType = '', ...others } = headers;
    const init = { method: 'POST', headers: { ...others, 'content-type': contentType } };
    const { ok, status } = await giveUpAfter(timeLimitMs, (signal) =>
      nativeFetch(url, { ...init, signal }),
    );
    // The address holds a key and the event: neither belongs in an error.
    if (!ok) throw new HttpStatusError(`The analytics service answered with ${status}.`, status);
  },
};

/** Sends one event at a time to the outside analytics service. */
export const amplitudeRESTService = {
  async post(request: AnalyticsRequest, options?: AnalyticsOptions): Promise<void> {
    const baseUrl = AMPLITUDE.API;
    // A build without the address sends nothing there.
    if (baseUrl === undefined) return;
    const url = await this.constructUrl(baseUrl, request);
    const headers = this.constructHeaders();
    await DefaultListSDKDataService.post(url, { ...request, headers }, options);
  },

  async constructUrl(baseUrl: string, { body }: AnalyticsRequest): Promise<string> {
    const key = encodeURIComponent(await this.getAPIKey());
    return `${withoutQuery(baseUrl)}?api_key=${key}&event=${encodeURIComponent(body.event)}`;
  },

  constructHeaders: (extra: HeaderMap = {}): HeaderMap => ({
    [CONTENT_TYPE]: 'application/x-www-form-urlencoded',
    ...extra,
  }),

  /** Letter case counts: "prod" gets the development key. */
  async getAPIKey(): Promise<string> {
    const stage = await sdkModuleInjectionManager.getEnvironmentService().getDeploymentStageAsync();
    if (stage === 'Prod') return AMPLITUDE.Prod_API_Key;
    return stage === 'MBP' ? AMPLITUDE.Mbp_API_Key : AMPLITUDE.Dev_API_Key;
  },
};
