import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { nativeFetch } from '#native';
import { AccountAuthentication, Authentication } from '#platform/authentication';
import {
  ANSWER_LIMIT_MS,
  buildSettings,
  describeError,
  executeWithTimeout,
  isKnownToBeOffline,
  parseJson,
} from '#platform/utilities';

import { METRICS_API_SEND_FEEDBACK, nordixFeedbackFormMetrics } from '../metrics';
import {
  AuthenticationTokenError,
  FetchApiError,
  FetchNetworkError,
  InternetNotReachableError,
} from './errors';
import type { DeviceMetadata } from './extractDeviceMetadata';
import type { FeedbackType } from './FeedbackType';

async function requireInternet(): Promise<void> {
  if (await isKnownToBeOffline()) {
    throw new InternetNotReachableError('The internet is not reachable.');
  }
}

async function requireToken(): Promise<string> {
  const token = await AccountAuthentication.getAccountAccessToken().catch((error: unknown) => {
    throw new AuthenticationTokenError(`There is no token: ${describeError(error)}`, error);
  });
  if (!token) throw new AuthenticationTokenError('The token is empty.');
  return token;
}

async function post(report: object, token: string) {
  try {
    return await executeWithTimeout(async () => {
      const response = await nativeFetch(`${buildSettings.get('feedbackEndpoint')}/reports`, {
        method: 'POST',
        headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
        body: JSON.stringify(report),
      });
      const { ok, status } = response;
      return { ok, status, body: parseJson(await response.text(), v.unknown()) };
    }, ANSWER_LIMIT_MS);
  } catch (error) {
    // The network may have been lost meanwhile.
    await requireInternet();
    throw new FetchNetworkError(`The report got no answer: ${describeError(error)}`, error);
  }
}

/**
 * Sends a report. If it's sent again with the same `id`, it's only filed once, so it can be
 * repeated after a lost answer.
 */
async function sendFeedback(
  feedbackType: FeedbackType,
  deviceMetadata: DeviceMetadata,
  alias: string,
  summary: string,
  description: string,
  id: string = uuid(),
): Promise<void> {
  await requireInternet();
  const report = { id, feedbackType, alias, summary, description, deviceMetadata };
  const { ok, status, body } = await post(report, await requireToken());
  if (ok) return;

  // This makes the next attempt use a new token.
  if (status === 403) await Authentication.invalidateTokenCache();
  throw new FetchApiError(`The service answered ${status}.`, status, body);
}

export const nordixFeedbackApi = {
  sendFeedback: nordixFeedbackFormMetrics.decorateAsync(METRICS_API_SEND_FEEDBACK)(sendFeedback),
};
