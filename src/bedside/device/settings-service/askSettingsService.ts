import { connectTo, FetchApiError, getAccountHeaders } from '#bedside/requests';
import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import { describeError, isKnownToBeOffline, retry, TimeoutError } from '#platform/utilities';

import { getRetryOptions, shouldRetryDefault } from './retryOptions';
import { SettingsError } from './SettingsError';

const ask = connectTo({ host: 'settings', getHeaders: getAccountHeaders, attempts: 1 });

const retryOptions = getRetryOptions({
  shouldRetry: (error) =>
    error instanceof FetchApiError
      ? error.status !== undefined && shouldRetryDefault(error.status)
      : !(error instanceof TimeoutError || error instanceof PersonChangedError),
});

async function toSettingsError(error: unknown): Promise<Error> {
  if (error instanceof PersonChangedError) return error;
  if (error instanceof FetchApiError) {
    const reason = error.getReason('responseErrorType');
    const errorCode = reason === 'DEVICE_UNREACHABLE' ? reason : 'UNKNOWN';
    return new SettingsError(errorCode, `${error.message} (${reason ?? 'no reason'})`);
  }
  const errorCode = (await isKnownToBeOffline()) ? 'NETWORK_UNAVAILABLE' : 'UNKNOWN';
  return new SettingsError(errorCode, `No answer: ${describeError(error)}`, error);
}

/**
 * Sends a request to the settings service. Each is safe to repeat. Rejects with a `SettingsError`,
 * or a `PersonChangedError` that needn't be shown.
 */
export const askSettingsService: typeof ask = async (...request) => {
  const ensureSamePerson = createPersonCheck();
  async function attempt() {
    ensureSamePerson();
    return ask(...request);
  }
  try {
    return await retry(attempt, retryOptions);
  } catch (error) {
    throw await toSettingsError(error);
  }
};
