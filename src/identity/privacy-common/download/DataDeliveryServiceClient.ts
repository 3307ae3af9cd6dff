import * as v from 'valibot';

import { Authentication } from '#platform/authentication';
import {
  ANSWER_LIMIT_MS,
  askService,
  buildSettings,
  giveUpAfter,
  HttpStatusCode,
  ifReadable,
  parseJson,
} from '#platform/utilities';

import { DdsError } from './DdsError';

const DownloadStatus = v.object({
  exists: v.boolean(),
  requestId: ifReadable(v.string()),
  /** The request's status: "Completed" when the data are ready. */
  status: ifReadable(v.string()),
});

const Receipt = v.object({ requestId: ifReadable(v.string()) });

/**
 * Sends a request like a question, which may be repeated. That's safe, as the service only keeps one
 * for each person, and the token says whose it is.
 */
async function send(method: 'GET' | 'POST', accessToken: string, body?: object) {
  const url = `${buildSettings.get('dataDeliveryEndpoint')}/requests`;
  const headers = { map: accessToken, 'Content-Type': 'application/json' };

  async function exchange(
    signal: AbortSignal,
  ): Promise<{ statusCode: HttpStatusCode; text: string }> {
    const response = await askService(url, {
      method,
      headers,
      body: JSON.stringify(body),
      signal,
    });
    return { statusCode: response.status, text: await response.text() };
  }

  const reply = await giveUpAfter(ANSWER_LIMIT_MS, exchange);
  // Without this, the next attempt would use the same token.
  if (reply.statusCode === HttpStatusCode.FORBIDDEN) await Authentication.invalidateTokenCache();
  return reply;
}

/** The client of the service that prepares a copy of all data about the token's person. */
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

  /** Requests a copy. A refusal is returned too, as any answer may contain a request's id. */
  async requestDataDownload(accessToken: string, requestTime: string) {
    const { statusCode, text } = await send('POST', accessToken, { requestTime });
    return { statusCode, requestId: parseJson(text, Receipt)?.requestId };
  },
};

/** The address of the page where the data can be downloaded. It has its own sign-in. */
export function getDownloadPageUrl(requestId: string): string {
  const page = buildSettings.get('dataDeliveryDownloadPage');
  return `${page}?requestId=${encodeURIComponent(requestId)}`;
}
