import type * as v from 'valibot';

import {
  apiToImplementation,
  FetchNetworkError,
  FetchUnknownError,
  ResponseNotOkError,
  ResponseParseError,
  type requestMethods,
} from '#platform/signed-requests';
import {
  buildSettings,
  describeError,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  TimeoutError as NoAnswerInTimeError,
} from '#platform/utilities';

import { holdPerson } from '../holdPerson';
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
  /** Names the operation in metrics and logs. */
  methodName: string;
  requestMethod: keyof typeof requestMethods;
  /** The build's setting that has the service's address. */
  host: 'mealPlanHost' | 'programCatalogHost';
  path: string;
  queryParams?: Readonly<Record<string, string>>;
  requestBody?: object;
}

/** So that three attempts fit into the time that anybody waits. */
const ATTEMPT_LIMIT_MS = 3 * ONE_SECOND_MS;

const execute = createRetriableExecution(nutritionNetworkClientMetricsRecorder, {
  minTimeout: 200,
  shouldRetry: (error) =>
    error instanceof MealPlannerClientNetworkError ||
    error instanceof UnhandledServiceError ||
    error instanceof TimeoutError,
});

function translateResponseError({ status, message }: ResponseNotOkError): Error {
  if (status >= 500) return new UnhandledServiceError(message);
  return status >= 400 ? new UnhandledBadRequest(message) : new UnhandledClientError(message);
}

async function translateError(error: unknown): Promise<unknown> {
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
  return error instanceof MapTokenError ? error : new UnhandledClientError(reason, error);
}

const toQuery = (params: Readonly<Record<string, string>>) =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/**
 * Asks one of nutrition's services for the current person, and rejects with one of the errors
 * beside it. What gets no answer, or fails in the service, is sent again: so it has to be safe to
 * repeat.
 */
export function retriableExecution<Answer>(
  { methodName, requestMethod, host, path, queryParams, requestBody }: ServiceRequest,
  answer: v.GenericSchema<unknown, Answer>,
): Promise<Answer> {
  const ensureSamePerson = holdPerson();
  const send = apiToImplementation(
    {
      name: methodName,
      method: requestMethod,
      path,
      attempts: 1,
      getTimeLimitMs: () => ATTEMPT_LIMIT_MS,
      onArgs: () => ({
        path: queryParams && `?${toQuery(queryParams)}`,
        body: requestBody && JSON.stringify(requestBody),
        headers: { 'content-type': 'application/json; charset=utf-8' },
      }),
      answer,
      onHeaders: (_headers, status) => recordClientResponseMetric(methodName, status),
    },
    () => buildSettings.get(host),
    'NutritionServices',
  );

  async function attempt(): Promise<Answer> {
    try {
      await getAccessToken();
      ensureSamePerson();
      const received = await send('nutrition');
      ensureSamePerson();
      return received;
    } catch (error) {
      if (error instanceof ResponseNotOkError) recordClientResponseMetric(methodName, error.status);
      throw await translateError(error);
    }
  }

  const measured = nutritionNetworkClientMetricsRecorder.decorateAsync(methodName, false);
  return measured(() => execute(methodName, attempt))();
}
