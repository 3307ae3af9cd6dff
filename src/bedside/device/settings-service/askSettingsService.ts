import * as v from 'valibot';

import { serviceHosts } from '#bedside/contract';
import { nativeFetch } from '#native';
import { AccountAuthentication, Authentication } from '#platform/authentication';
import {
  buildSettings,
  describeError,
  HttpStatusCode,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  parseJson,
  retry,
  timeout,
} from '#platform/utilities';

import { getRetryOptions, shouldRetryDefault } from './retryOptions';
import { SettingsError } from './SettingsError';

/** For a request with its retry: somebody waits in front of a switch. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

const Refusal = v.object({ responseErrorType: v.string() });

interface SettingsRequest {
  method: 'GET' | 'PUT';
  path: string;
  body?: object;
}

async function exchange({ method, path, body }: SettingsRequest) {
  const token = await AccountAuthentication.getAccountAccessToken();
  const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
  // The production host, whatever stage the build runs in.
  const url = `https://${buildSettings.get(serviceHosts.settings)}${path}`;
  const response = await nativeFetch(url, { method, headers, body: JSON.stringify(body) });
  const status: HttpStatusCode = response.status;
  return { ok: response.ok, status, text: await response.text() };
}

function toRefusal(status: number, text: string): SettingsError {
  const reason = parseJson(text, Refusal)?.responseErrorType;
  return new SettingsError(
    reason === 'DEVICE_UNREACHABLE' ? reason : 'UNKNOWN',
    `The settings service answered with ${status} (${reason ?? 'no reason'}).`,
  );
}

function send(request: SettingsRequest): Promise<string> {
  return retry(async (bail) => {
    const { ok, status, text } = await exchange(request);
    if (ok) return text;

    const refusal = toRefusal(status, text);
    if (status === HttpStatusCode.FORBIDDEN) {
      // The next attempt comes with a new token.
      await Authentication.invalidateTokenCache();
    } else if (!shouldRetryDefault(status)) {
      bail(refusal);
    }
    throw refusal;
  }, getRetryOptions());
}

/** The answer's text. Each request is safe to repeat. Rejects with a `SettingsError`. */
export async function askSettingsService(request: SettingsRequest): Promise<string> {
  try {
    return await timeout(send(request), TIME_LIMIT_MS);
  } catch (error) {
    if (error instanceof SettingsError) throw error;
    const errorCode = (await isKnownToBeOffline()) ? 'NETWORK_UNAVAILABLE' : 'UNKNOWN';
    throw new SettingsError(errorCode, `No answer: ${describeError(error)}`, error);
  }
}
