import * as v from 'valibot';

import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import {
  buildSettings,
  FetchConsts,
  HttpStatusCode,
  parseJson,
  retry,
  TimeoutError,
  withTimeLimit,
} from '#platform/utilities';

import { getString } from '../strings';
import { DdsError } from './DdsError';

const RETRY_WAIT_MS = 250;

const DownloadStatus = v.object({
  exists: v.boolean(),
  requestId: v.nullish(v.string()),
  /** "Completed" once the data is ready. */
  status: v.nullish(v.string()),
});

const Receipt = v.object({ requestId: v.nullish(v.string()) });

const timedOut = () =>
  new TimeoutError(getString('privacy_health_data_dds_client_request_timed_out'));

const unreadable = () =>
  new DdsError("The data delivery service's answer can't be read.", HttpStatusCode.OK);

/** A request without an answer is sent once more: the service opens only one for a person. */
async function send(method: 'GET' | 'POST', accessToken: string, body?: object) {
  const url = `${buildSettings.get('dataDeliveryEndpoint')}/requests`;
  const headers = { map: accessToken, 'Content-Type': 'application/json' };

  async function exchange(): Promise<{ statusCode: HttpStatusCode; text: string }> {
    const response = await nativeFetch(url, { method, headers, body: JSON.stringify(body) });
    return { statusCode: response.status, text: await response.text() };
  }

  const reply = await retry(
    () => withTimeLimit(exchange(), FetchConsts.DEFAULT_TIMEOUT, timedOut),
    { retries: 1, minTimeout: RETRY_WAIT_MS },
  );
  // Or the next try would come with the same token.
  if (reply.statusCode === HttpStatusCode.FORBIDDEN) await Authentication.invalidateTokenCache();
  return reply;
}

/** The service that prepares a copy of all that is kept about the token's person. */
export const DataDeliveryServiceClient = {
  async checkDownloadStatus(accessToken: string) {
    const { statusCode, text } = await send('GET', accessToken);
    if (statusCode !== HttpStatusCode.OK) {
      throw new DdsError(`The data delivery service answered with ${statusCode}.`, statusCode);
    }
    const status = parseJson(text, DownloadStatus);
    if (!status) throw unreadable();
    return status;
  },

  /** A refusal is an answer too, and may name a request. */
  async requestDataDownload(accessToken: string, requestTime: string) {
    const { statusCode, text } = await send('POST', accessToken, { requestTime });
    const receipt = parseJson(text, Receipt);
    if (!receipt && statusCode === HttpStatusCode.OK) throw unreadable();
    return { statusCode, requestId: receipt?.requestId };
  },
};

/** The page that hands the data out, after a sign-in of its own. */
export function getDownloadPageUrl(requestId: string): string {
  const page = buildSettings.get('dataDeliveryDownloadPage');
  return `${page}?requestId=${encodeURIComponent(requestId)}`;
}
