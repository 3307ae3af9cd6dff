/*
 * Gets the access token, and reports both a failed request and an empty token as a MapTokenError.
 */
import { Authentication, failureAsJson } from '#platform/authentication';

import { MapTokenError } from './errors';
import { tokenMetrics } from './telemetry';

const getMapTokenBase = tokenMetrics.decorateAsync('getMapTokenBase')(() =>
  Authentication.getAccessToken(),
);

async function requireToken(): Promise<string> {
  try {
    const token = await getMapTokenBase();
    // Thrown inside the try, so the catch below wraps this error in a second MapTokenError, as it
    // does with others.
    if (!token) throw new MapTokenError('Retrieved access token was empty or undefined');
    return token;
  } catch (error) {
    throw new MapTokenError(`Failed to get access token with error ${failureAsJson(error)}`, error);
  }
}

/** The person's token for the notifications service. */
export const getMapToken = tokenMetrics.decorateAsync('getMapToken', false)(requireToken);
