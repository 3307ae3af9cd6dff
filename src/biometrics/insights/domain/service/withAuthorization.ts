import { Authentication, failureAsJson } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { MapTokenError } from './errors';

const { decorateAsync } = createMetrics({
  serviceName: 'InsightAccessTokenModule',
  metrics: { getAccessToken: DECORATED_METRICS, getAccessTokenBase: DECORATED_METRICS },
});

const getAccessTokenBase = decorateAsync('getAccessTokenBase')(() =>
  Authentication.getAccessToken(),
);

const getAccessToken = decorateAsync(
  'getAccessToken',
  false,
)(async () => {
  try {
    const token = await getAccessTokenBase();
    if (!token) throw new MapTokenError('Retrieved access token was empty or undefined');
    return token;
  } catch (error) {
    throw new MapTokenError(`Failed to get access token with error ${failureAsJson(error)}`);
  }
});

/** Puts the person's access token before the caller's arguments. */
export function withAuthorization<Arguments extends unknown[], Result>(
  call: (token: string, ...rest: Arguments) => Promise<Result>,
) {
  return async (...rest: Arguments): Promise<Result> => call(await getAccessToken(), ...rest);
}
