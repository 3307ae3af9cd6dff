import type { StoredSession } from '#biometrics/requests';

/** Null if the service doesn't know it. Rejects if it doesn't say. */
export function racedGetActivitySessionBasicInfo(
  _sessionID: string,
): Promise<StoredSession | null> {
  return Promise.reject(new Error('Not built yet'));
}
