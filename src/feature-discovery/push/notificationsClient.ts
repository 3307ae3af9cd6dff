import { getPlatformName, nativeFetch } from '#native';
import { Authentication, createPersonCheck } from '#platform/authentication';
import { buildSettings, ONE_SECOND_MS, parseJson, retry } from '#platform/utilities';

import { CustomHttpError, DeserializationError, RetryableError } from './errors';
import { getMapToken } from './getMapToken';
import { PushPreferencesSchema, type PushEvents, type PushPreferences } from './PushPreferences';
import { networkMetrics } from './telemetry';
import { timeoutAndEmit } from './timeoutAndEmit';

/** For the token and all attempts together. */
const OVERALL_LIMIT_MS = 20 * ONE_SECOND_MS;
const RETRIES = 2;

interface Answer {
  ok: boolean;
  status: number;
  text: string;
}

async function sendOnce(url: string, init: RequestInit): Promise<Answer> {
  const response = await nativeFetch(url, init);
  const { ok, status } = response;
  if (status === 429 || status >= 500) throw new RetryableError(`The service answered ${status}.`);
  if (status === 403) await Authentication.invalidateTokenCache();
  return { ok, status, text: await response.text() };
}

/** A request with a body is a PUT, which is safe to repeat. */
async function send(path: string, body: object | undefined, signal: AbortSignal): Promise<Answer> {
  const url = `${buildSettings.get('notificationPreferencesEndpoint')}${path}`;
  const ensureSamePerson = createPersonCheck();
  const map = await getMapToken();
  // One that comes late would give the phone's endpoint to the next person, with other wishes.
  ensureSamePerson();
  const init = {
    method: body ? 'PUT' : 'GET',
    headers: { map, ...(body && { 'content-type': 'application/json' }) },
    body: body && JSON.stringify(body),
    signal,
  };
  return retry(() => sendOnce(url, init), { retries: RETRIES, shouldRetry: () => !signal.aborted });
}

function request<Result>(
  operation: 'registerEndpoint' | 'getPreferences' | 'updatePreferences',
  { path, body, read }: { path: string; body?: object; read: (answer: Answer) => Result },
): Promise<Result> {
  const aborter = new AbortController();
  return networkMetrics.decorateAsync(operation)(() =>
    timeoutAndEmit(send(path, body, aborter.signal).then(read), OVERALL_LIMIT_MS, () => {
      aborter.abort();
      networkMetrics.recordCounter(operation, 'OverallTimeout');
    }),
  )();
}

const pathOf = (endpointId: string) => `/endpoints/${encodeURIComponent(endpointId)}`;

function requireOk({ ok, status }: Answer): void {
  if (!ok) throw new CustomHttpError(`The service answered ${status}.`, status);
}

/** Gives the phone's endpoint to the current person. */
export function registerEndpoint(endpointId: string): Promise<void> {
  const body = { platform: getPlatformName() };
  return request('registerEndpoint', { path: pathOf(endpointId), body, read: requireOk });
}

export function getPreferences(endpointId: string): Promise<PushPreferences> {
  return request('getPreferences', {
    path: `${pathOf(endpointId)}/preferences`,
    read(answer) {
      requireOk(answer);
      const preferences = parseJson(answer.text, PushPreferencesSchema);
      if (!preferences) throw new DeserializationError("The preferences can't be read.");
      return preferences;
    },
  });
}

/** The status is 404 while the endpoint isn't registered for the current person. */
export function updatePreferences(
  endpointId: string,
  preferences: PushPreferences,
  events?: PushEvents,
): Promise<Pick<Answer, 'ok' | 'status'>> {
  return request('updatePreferences', {
    path: `${pathOf(endpointId)}/preferences`,
    body: { preferences, events },
    read({ ok, status, text }) {
      // A hotspot's sign-in page has the status 200 too. The service answers what it now holds.
      if (ok && !parseJson(text, PushPreferencesSchema)) {
        throw new DeserializationError("The answer to the update can't be read.");
      }
      return { ok, status };
    },
  });
}
