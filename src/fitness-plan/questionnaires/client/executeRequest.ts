import * as v from 'valibot';

import { createPersonCheck, failureAsJson } from '#platform/authentication';
import { createMetrics, createRequestMetricUtils, DECORATED_METRICS } from '#platform/metrics';
import {
  apiToImplementation,
  FetchNetworkError,
  FetchUnknownError,
  ResponseNotOkError,
} from '#platform/signed-requests';
import { buildSettings, describeError, retry, TimeoutError } from '#platform/utilities';

import {
  ClientNetworkError,
  UnhandledBadRequest,
  UnhandledClientError,
  UnhandledServiceError,
} from './errors';
import { WOB_QUEST_PLATFORM, WobPlatformLog as log } from './log';

const SERVICE = { serviceName: 'WobNetworkModule' };

const METRICS = {
  getWobQuestionnaire: DECORATED_METRICS,
  getWobAnswers: DECORATED_METRICS,
  postWobAnswers: DECORATED_METRICS,
};
const { decorateAsync, recordCounter } = createMetrics({ ...SERVICE, metrics: METRICS });
const { recordHttpCodeResponse, recordRequestMetric } = createRequestMetricUtils(SERVICE);

const HOSTS = {
  PROD: 'questionnairesHost',
  GAMMA: 'questionnairesGammaHost',
  BETA: 'questionnairesBetaHost',
  DEV: 'questionnairesDevHost',
} as const;

export type WobQuestStage = keyof typeof HOSTS;

interface PreparedRequest {
  stage: WobQuestStage;
  /** The key of the feature that asks. Each feature has its own for each stage. */
  apiKey: string;
  method: 'GET' | 'POST';
  path: string;
  body?: string;
  /**
   * The person whose token the request carries. Without one, it's the current person's, and the
   * request ends when they leave.
   */
  personId?: string;
}

interface Reply {
  status: number;
  body: unknown;
}

const RETRIES = { retries: 2, minTimeout: 750 };

/** Sends the request once. Any status counts as a reply. */
async function fetchReply(name: string, request: PreparedRequest): Promise<Reply> {
  const { method, path, body, personId, stage, apiKey } = request;
  let status = 0;
  const send = apiToImplementation(
    {
      name,
      method,
      path,
      onArgs: () => ({ body, personId }),
      // The service's answer to sent answers isn't read.
      answer: method === 'GET' ? v.unknown() : undefined,
      onHeaders: (_, answered) => (status = answered),
      getApiKey: () => apiKey,
      attempts: 1,
    },
    () => buildSettings.get(HOSTS[stage]),
    WOB_QUEST_PLATFORM,
  );
  try {
    const answer = await send('questionnaires');
    return { status, body: answer };
  } catch (error) {
    if (error instanceof ResponseNotOkError) return { status: error.status, body: null };
    throw error;
  }
}

async function fetchWithNetworkErrorHandling(
  name: string,
  request: PreparedRequest,
): Promise<Reply> {
  try {
    return await fetchReply(name, request);
  } catch (error) {
    if (error instanceof FetchNetworkError) {
      log.warn(`Network error for ${name}`);
      recordRequestMetric(name, 'NetworkError');
      throw new ClientNetworkError();
    }
    if (error instanceof FetchUnknownError) {
      const message = describeError(error.cause);
      log.error(`Unhandled error for ${name}, message=${message}, isInternetReachable=true`);
      recordRequestMetric(name, 'UnhandledError');
      throw new UnhandledClientError(message, error.cause);
    }
    // There's no token, or the answer isn't JSON: another attempt would end in the same way.
    throw error;
  }
}

/** What a status means. The first entry that it reaches counts. */
const OUTCOMES = [
  { from: 500, kind: 'ServiceError', Failure: UnhandledServiceError },
  { from: 400, kind: 'BadRequest', Failure: UnhandledBadRequest },
  { from: 300, Failure: UnhandledClientError },
  { from: 0, kind: 'Success' },
];

function requireSuccess(name: string, { status }: Reply): void {
  const { kind, Failure } = OUTCOMES.find(({ from }) => status >= from) ?? {};
  recordHttpCodeResponse(name, status);
  if (kind) recordRequestMetric(name, kind);
  if (!Failure) return;

  const error = new Failure();
  log.error(`${name} failed at network client layer with error: ${failureAsJson(error)}`);
  throw error;
}

const RETRIED = [
  ClientNetworkError,
  UnhandledClientError,
  UnhandledBadRequest,
  UnhandledServiceError,
];

/** A service that was silent for the whole time limit isn't asked again, as somebody is waiting. */
const isWorthRepeating = (error: unknown) =>
  RETRIED.some((Failure) => error instanceof Failure) &&
  !(error instanceof Error && error.cause instanceof TimeoutError);

/** Up to three attempts, until one has a successful status. */
export function executeRequest(
  name: keyof typeof METRICS,
  request: PreparedRequest,
): Promise<Reply> {
  const ensureSamePerson = createPersonCheck();
  return retry(
    async (_bail, attempt) => {
      if (!request.personId) ensureSamePerson();
      recordCounter(name, `ClientAttempts.${attempt}`);
      const send = decorateAsync(name, false)(fetchWithNetworkErrorHandling);
      const reply = await send(name, request);
      requireSuccess(name, reply);
      return reply;
    },
    {
      ...RETRIES,
      shouldRetry: isWorthRepeating,
      onRetry: () => recordCounter(name, 'RetryAttempt'),
    },
  );
}
