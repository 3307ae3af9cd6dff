/*
 * Sends one call to the partner service and returns its answer, with retries inside a single time
 * limit. callService starts the clock and passes the abort signal to sendUntilAnswered, which
 * repeats the request while the status is a passing one. A failure that remains goes through
 * nameFailure, which records it and picks the error that the caller gets.
 */
import type * as v from 'valibot';

import { createPersonCheck } from '#platform/authentication';
import {
  apiToImplementation,
  ResponseNotOkError,
  ResponseParseError,
} from '#platform/signed-requests';
import {
  buildSettings,
  giveUpAfter,
  Log,
  NonTimeout,
  ONE_SECOND_MS,
  retry,
  TimeoutError,
} from '#platform/utilities';

import { thirdPartyMetricsRecorder as metrics, type Operation } from '../metrics';
import { ThirdPartyError, ThirdPartyTimeoutError } from './errors';

const LOG_TAG = 'ThirdPartyQueries';
/** The time limit of a call, including its retries. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;
/**
 * Other statuses end the call at once: a 404 is sent one time, a lasting 429 up to six times.
 */
const PASSING_TROUBLES = new Set([429, 500, 503]);

export interface Call {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: object;
}

function sendUntilAnswered<Answer>(
  operation: Operation,
  { method, path, body }: Call,
  answer: v.GenericSchema<unknown, Answer> | undefined,
  signal: AbortSignal,
): Promise<Answer> {
  // Made once, before the first attempt, so that a retry fails if another person has become
  // current since the call began.
  const ensureSamePerson = createPersonCheck();
  const send = apiToImplementation(
    {
      name: operation,
      method,
      path: `/v1/auth${path}`,
      onArgs: () => ({ body: body && JSON.stringify(body), signal }),
      answer,
      attempts: 1,
      // Attempts have no limit of their own, as the shared signal ends them all.
      getTimeLimitMs: () => NonTimeout,
    },
    () => buildSettings.get('partnerAuthorizationEndpoint'),
    LOG_TAG,
  );

  async function attempt() {
    ensureSamePerson();
    return send('partners');
  }
  return retry(attempt, {
    retries: 5,
    minTimeout: 100,
    maxTimeout: ONE_SECOND_MS,
    shouldRetry: (error) =>
      error instanceof ResponseNotOkError && PASSING_TROUBLES.has(error.status),
    onRetry() {
      Log.info(LOG_TAG, `Retrying ${operation}`);
      metrics.recordError('AccountLinkingCallRetry', operation);
    },
  });
}

function nameFailure(operation: Operation, error: unknown): unknown {
  if (error instanceof ResponseParseError) {
    // An unreadable answer is still an answer, so it counts as a response and not as a call
    // failure.
    metrics.recordCounter('AccountLinkingResponse', operation);
    metrics.recordError('AccountLinkingUnknownResponse', operation);
    return new ThirdPartyError(`The partner service's answer to ${operation} can't be read.`);
  }

  metrics.recordError('AccountLinkingCallFailure', operation);
  if (error instanceof TimeoutError) {
    metrics.recordError('AccountLinkingCallTimeout', operation);
    return new ThirdPartyTimeoutError('Third Party service request timed out');
  }
  // Other errors, such as a change of person, reach the caller unchanged.
  if (!(error instanceof ResponseNotOkError)) return error;
  return new ThirdPartyError(`The partner service answered with ${error.status}.`);
}

export async function callService<Answer>(
  operation: Operation,
  call: Call,
  schema?: v.GenericSchema<unknown, Answer>,
): Promise<Answer> {
  try {
    const answer = await giveUpAfter(TIME_LIMIT_MS, (signal) =>
      sendUntilAnswered(operation, call, schema, signal),
    );
    metrics.recordCounter('AccountLinkingResponse', operation);
    return answer;
  } catch (error) {
    throw nameFailure(operation, error);
  }
}
