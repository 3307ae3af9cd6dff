import type * as v from 'valibot';

import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import {
  buildSettings,
  HttpStatusCode,
  Log,
  ONE_SECOND_MS,
  parseJson,
  retry,
  withTimeLimit,
} from '#platform/utilities';

import { thirdPartyMetricsRecorder as metrics, type Operation } from '../metrics';
import { ThirdPartyError, ThirdPartyTimeoutError } from './errors';

/** For a call with all its retries. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;
const PASSING_TROUBLES = new Set([429, 500, 503]);

export interface Call {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: object;
}

async function exchange({ method, path, body }: Call) {
  const url = `${buildSettings.get('partnerAuthorizationEndpoint')}/v1/auth${path}`;
  const headers = {
    map: await Authentication.getAccessToken(),
    'Content-Type': 'application/json',
  };
  const response = await nativeFetch(url, { method, headers, body: JSON.stringify(body) });
  const status: HttpStatusCode = response.status;

  // Or the next call would come with the same token.
  if (status === HttpStatusCode.FORBIDDEN) await Authentication.invalidateTokenCache();
  return { status, ok: response.ok, text: await response.text() };
}

function send(operation: Operation, call: Call): Promise<string> {
  return retry(
    async (bail) => {
      const { status, ok, text } = await exchange(call).catch(bail);
      if (ok) return text;
      const refusal = new ThirdPartyError(`The partner service answered with ${status}.`);
      if (!PASSING_TROUBLES.has(status)) bail(refusal);
      throw refusal;
    },
    {
      retries: 5,
      minTimeout: 100,
      maxTimeout: ONE_SECOND_MS,
      onRetry() {
        Log.info('ThirdPartyQueries', `Retrying ${operation}`);
        metrics.recordError('AccountLinkingCallRetry', operation);
      },
    },
  );
}

const timedOut = () => new ThirdPartyTimeoutError('Third Party service request timed out');

export async function callService<Answer>(
  operation: Operation,
  call: Call,
  schema: v.GenericSchema<unknown, Answer>,
): Promise<Answer> {
  const text = await withTimeLimit(send(operation, call), TIME_LIMIT_MS, timedOut).catch(
    (error: unknown) => {
      if (error instanceof ThirdPartyTimeoutError) {
        metrics.recordError('AccountLinkingCallTimeout', operation);
      }
      metrics.recordError('AccountLinkingCallFailure', operation);
      throw error;
    },
  );
  metrics.recordCounter('AccountLinkingResponse', operation);

  const answer = parseJson(text, schema);
  if (answer) return answer;
  metrics.recordError('AccountLinkingUnknownResponse', operation);
  throw new ThirdPartyError(`The partner service's answer to ${operation} can't be read.`);
}
