import type * as v from 'valibot';

import { AnswerDroppedError, createPersonCheck } from '#platform/authentication';
import {
  apiToImplementation,
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
  ResponseNotOkError,
  ResponseParseError,
  type requestMethods,
} from '#platform/signed-requests';
import {
  buildSettings,
  describeError,
  isKnownToBeOffline,
  TimeoutError as NoAnswerInTimeError,
} from '#platform/utilities';

import { createRetriableExecution } from './createRetriableExecution';
import {
  DeserializationError,
  MapTokenError,
  MealPlannerClientNetworkError,
  TimeoutError,
  UnhandledBadRequest,
  UnhandledClientError,
  UnhandledServiceError,
} from './errors';
import { getAccessToken } from './getAccessToken';
import { nutritionNetworkClientMetricsRecorder, recordClientResponseMetric } from './metrics';

interface ServiceRequest {
  /** The operation's name in metrics and logs. */
  methodName: string;
  requestMethod: keyof typeof requestMethods;
  /** The build setting with the service's address. */
  host: 'mealPlanHost' | 'programCatalogHost';
  path: string;
  queryParams?: Readonly<Record<string, string>>;
  requestBody?: object;
}

const execute = createRetriableExecution(nutritionNetworkClientMetricsRecorder, {
  minTimeout: 0,
  shouldRetry: (error) =>
    error instanceof MealPlannerClientNetworkError || error instanceof UnhandledServiceError,
});

function translateResponseError({ status, message }: ResponseNotOkError): Error {
  if (status >= 500) return new UnhandledServiceError(message);
  return status >= 400 ? new UnhandledBadRequest(message) : new UnhandledClientError(message);
}

async function translateError(error: unknown): Promise<unknown> {
  if (error instanceof AnswerDroppedError) return error;
  if (error instanceof ResponseNotOkError) return translateResponseError(error);
  const reason = describeError(error);
  if (error instanceof ResponseParseError) return new DeserializationError(reason, error);
  // Offline, the phone may fail to give a token before any request is sent.
  if (error instanceof FetchNetworkError || (await isKnownToBeOffline())) {
    return new MealPlannerClientNetworkError(reason, error);
  }
  if (error instanceof FetchUnknownError) {
    return error.cause instanceof NoAnswerInTimeError
      ? new TimeoutError(reason, error)
      : new MealPlannerClientNetworkError(reason, error);
  }
  const isOfToken = error instanceof GetAccessTokenError && error.cause instanceof MapTokenError;
  return isOfToken ? error.cause : new UnhandledClientError(reason, error);
}

const CONTENT_TYPE = { 'content-type': 'application/json; charset=utf-8' };

const toQuery = (params: Readonly<Record<string, string>>) =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/**
 * Sends a request to one of nutrition's services for the current person, and rejects with one of
 * the errors of this folder. Requests without an answer, or that fail in the service, are repeated,
 * so they have to be safe to repeat. Without a schema, the answer isn't read, and may hold
 * anything.
 */
export function retriableExecution<Answer = void>(
  { methodName, requestMethod, host, path, queryParams, requestBody }: ServiceRequest,
  answer?: v.GenericSchema<unknown, Answer>,
): Promise<Answer> {
  const ensureSamePerson = createPersonCheck();
  const send = apiToImplementation(
    {
      name: methodName,
      method: requestMethod,
      path,
      attempts: 1,
      onArgs: (signal: AbortSignal) => ({
        path: queryParams && `?${toQuery(queryParams)}`,
        body: requestBody && JSON.stringify(requestBody),
        headers: requestBody && CONTENT_TYPE,
        signal,
      }),
      authorize: async () => ({ map: await getAccessToken() }),
      answer,
      onHeaders: (_headers, status) => recordClientResponseMetric(methodName, status),
    },
    () => buildSettings.get(host),
    'NutritionServices',
  );

  async function attempt(signal: AbortSignal): Promise<Answer> {
    // Without this check, a repeated request would use the token of whoever is current by then.
    ensureSamePerson();
    try {
      return await send('nutrition', signal);
    } catch (error) {
      if (error instanceof ResponseNotOkError) recordClientResponseMetric(methodName, error.status);
      throw await translateError(error);
    }
  }

  const measured = nutritionNetworkClientMetricsRecorder.decorateAsync(methodName, false);
  return measured(() => execute(methodName, attempt))();
}
