import * as v from 'valibot';

import { getPlatformName } from '#native';
import {
  apiToImplementation,
  GetAccessTokenError,
  ResponseNotOkError,
  ResponseParseError,
} from '#platform/signed-requests';
import { ANSWER_LIMIT_MS, buildSettings, describeError, NonTimeout } from '#platform/utilities';

import { CustomHttpError, DeserializationError, RetryableError } from './errors';
import { getMapToken } from './getMapToken';
import { PushPreferencesSchema, type PushEvents, type PushPreferences } from './PushPreferences';
import { networkMetrics, REMOTE_NOTIFICATION_LOG_TAG } from './telemetry';
import { timeoutAndEmit } from './timeoutAndEmit';

function nameFailure(error: unknown): never {
  if (error instanceof GetAccessTokenError) throw error.cause;
  // The answer may be a hotspot's sign-in page, which also has status 200.
  if (error instanceof ResponseParseError) throw new DeserializationError(error.message, error);
  if (error instanceof ResponseNotOkError && error.status < 500 && error.status !== 429) {
    throw new CustomHttpError(error.message, error.status);
  }
  throw new RetryableError(describeError(error), error);
}

interface RequestDetails<Answer, Outcome> {
  path: string;
  answer: v.GenericSchema<unknown, Answer>;
  /** The request's body. With one it's a PUT, which can be repeated safely. */
  body?: object;
  /**
   * Converts the answer or a refusal to a result. Refusals that it handles aren't logged or counted
   * as failures.
   */
  toOutcome: (sending: Promise<Answer>) => Promise<Outcome>;
}

function request<Answer, Outcome>(
  operation: 'registerEndpoint' | 'getPreferences' | 'updatePreferences',
  { path, answer, body, toOutcome }: RequestDetails<Answer, Outcome>,
): Promise<Outcome> {
  const aborter = new AbortController();
  const send = apiToImplementation(
    {
      name: operation,
      method: body ? 'PUT' : 'GET',
      path: '/endpoints/',
      onArgs: () => ({ path, body: body && JSON.stringify(body), signal: aborter.signal }),
      answer,
      authorize: async () => ({ map: await getMapToken() }),
      getTimeLimitMs: () => NonTimeout,
      onFailure: nameFailure,
    },
    () => buildSettings.get('notificationPreferencesEndpoint'),
    REMOTE_NOTIFICATION_LOG_TAG,
  );

  return networkMetrics.decorateAsync(operation)(() =>
    timeoutAndEmit(toOutcome(send('featureDiscovery')), ANSWER_LIMIT_MS, () => {
      aborter.abort();
      networkMetrics.recordCounter(operation, 'OverallTimeout');
    }),
  )();
}

const preferencesOf = (endpointId: string) => `${encodeURIComponent(endpointId)}/preferences`;

/** Registers the phone's endpoint for the current person. */
export const registerEndpoint = (endpointId: string): Promise<unknown> =>
  request('registerEndpoint', {
    path: encodeURIComponent(endpointId),
    answer: v.unknown(),
    body: { platform: getPlatformName() },
    toOutcome: (sending) => sending,
  });

export const getPreferences = (endpointId: string): Promise<PushPreferences> =>
  request('getPreferences', {
    path: preferencesOf(endpointId),
    answer: PushPreferencesSchema,
    toOutcome: (sending) => sending,
  });

/**
 * Sends the preferences. The status is 404 if the endpoint isn't registered for the current person.
 */
export const updatePreferences = (
  endpointId: string,
  preferences: PushPreferences,
  events?: PushEvents,
): Promise<{ ok: boolean; status?: number }> =>
  request('updatePreferences', {
    path: preferencesOf(endpointId),
    // The answer contains the preferences that the service has stored.
    answer: PushPreferencesSchema,
    body: { preferences, events },
    async toOutcome(sending) {
      try {
        await sending;
        return { ok: true };
      } catch (error) {
        if (error instanceof CustomHttpError) return { ok: false, status: error.status };
        throw error;
      }
    },
  });
