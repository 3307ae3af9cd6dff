import { Authentication, failureAsJson } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { MapTokenError } from './errors';

const METHOD = 'getAccessToken';

const { decorateAsync } = createMetrics({
  serviceName: 'NutritionAuthModule',
  metrics: { [METHOD]: DECORATED_METRICS },
});

/**
 * Gets the current person's token. Every failure is a `MapTokenError`, including an empty token.
 */
export const getAccessToken = decorateAsync(
  METHOD,
  false,
)(async (): Promise<string> => {
  try {
    const token = await Authentication.getAccessToken();
    if (!token) throw new MapTokenError('Retrieved access token was empty or undefined');
    return token;
  } catch (error) {
    throw new MapTokenError(`Failed to get access token with error ${failureAsJson(error)}`, error);
  }
});
