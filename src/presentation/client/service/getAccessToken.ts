/*
 * Fetches the access token with one retry, and turns failures into `MapTokenError`. The metrics
 * decorator is outside the retries, so it sees only their final outcome.
 */
import { failureAsJson } from '#platform/authentication';

import { getZpcDependencies } from '../dependencies';
import { MapTokenError } from '../errors';
import { zpcMetricRecorder } from '../metrics';
import { withRetries } from './withRetries';

const METHOD = 'ZpcGetAccessToken';

async function askForToken(): Promise<string> {
  try {
    const token = await getZpcDependencies().authentication.getAccessToken();
    // The catch below wraps this error too, so an empty token is retried like a failed fetch.
    if (!token) throw new MapTokenError('Retrieved access token was empty or undefined');
    return token;
  } catch (error) {
    throw new MapTokenError(
      `Failed to get access token with error: ${failureAsJson(error)}`,
      error,
    );
  }
}

export const getAccessToken = zpcMetricRecorder.decorateAsync(
  METHOD,
  false,
)(withRetries(METHOD, { retries: 1 }, askForToken));
