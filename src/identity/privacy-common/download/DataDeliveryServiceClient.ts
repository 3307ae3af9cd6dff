import * as v from 'valibot';

import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import {
  buildSettings,
  giveUpAfter,
  HttpStatusCode,
  ifReadable,
  ONE_SECOND_MS,
  parseJson,
  retry,
} from '#platform/utilities';

import { DdsError } from './DdsError';

/** For both attempts: a slow answer is waited for, and only what fails at once is repeated. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;
const RETRY_WAIT_MS = 250;

const DownloadStatus = v.object({
  exists: v.boolean(),
  requestId: ifReadable(v.string()),
  /** "Completed" once the data is ready. */
  status: ifReadable(v.string()),
});

const Receipt = v.object({ requestId: ifReadable(v.string()) });

/** A request that fails is sent once more: the service opens only one for a person. */
async function send(method: 'GET' | 'POST', accessToken: string, body?: object) {
  const url = `${buildSettings.get('dataDeliveryEndpoint')}/requests`;
  const headers = { map: accessToken, 'Content-Type': 'application/json' };

  async function exchange(
    signal: AbortSignal,
  ): Promise<{ statusCode: HttpStatusCode; text: string }> {
    const response = await nativeFetch(url, {
      method,
      headers,
      body: JSON.stringify(body),
      signal,
    });
    return { statusCode: response.status, text: await response.text() };
  }

  const reply = await giveUpAfter(TIME_LIMIT_MS, (signal) =>
    retry(() => exchange(signal), { retries: 1, minTimeout: RETRY_WAIT_MS }),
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
    if (status) return status;
    throw new DdsError("The data delivery service's answer can't be read.", statusCode);
  },

  /** A refusal is an answer too. Any answer may name a request. */
  async requestDataDownload(accessToken: string, requestTime: string) {
    const { statusCode, text } = await send('POST', accessToken, { requestTime });
    return { statusCode, requestId: parseJson(text, Receipt)?.requestId };
  },
};

/** The page that hands the data out, after a sign-in of its own. */
export function getDownloadPageUrl(requestId: string): string {
  const page = buildSettings.get('dataDeliveryDownloadPage');
  return `${page}?requestId=${encodeURIComponent(requestId)}`;
}
