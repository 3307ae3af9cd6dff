import * as v from 'valibot';

import { AccountAuthentication, Authentication, handleErrorAsync } from '#platform/authentication';
import { createRequestMetricUtils } from '#platform/metrics';
import {
  ANSWER_LIMIT_MS,
  askService,
  buildSettings,
  describeError,
  giveUpAfter,
  HttpStatusCode,
  parseJson,
  TimeoutError,
  type CustomErrorClass,
} from '#platform/utilities';

import { cloudLog } from '../log';
import {
  ClientNetworkError,
  DuplicateNameException,
  InvalidInputException,
  MaxUserException,
  UnhandledBadRequest,
  UnhandledError,
  UnhandledServiceError,
} from './errors';

interface RegistryRequest {
  /** The operation's name in the log and in metrics. */
  operation: string;
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: object;
}

interface Reply {
  ok: boolean;
  status: HttpStatusCode;
  text: string;
}

const Refusal = v.object({ code: v.string() });

const REFUSALS = new Map<string | undefined, CustomErrorClass>([
  ['DUPLICATE_NAME', DuplicateNameException],
  ['TOO_MANY_PERSONS', MaxUserException],
  ['INVALID_INPUT', InvalidInputException],
]);

const requestMetrics = createRequestMetricUtils({ serviceName: 'PersonsClient' });

async function prepare({ method, path, body }: RegistryRequest): Promise<[string, RequestInit]> {
  try {
    const token = await AccountAuthentication.getAccountAccessToken();
    const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
    const url = buildSettings.get('personsEndpoint') + path;
    return [url, { method, headers, body: JSON.stringify(body) }];
  } catch (error) {
    if (error instanceof TimeoutError) throw error;
    const { type } = await handleErrorAsync(error);
    const Failure = type === 'NETWORK_ERROR' ? ClientNetworkError : UnhandledError;
    throw new Failure(`The request could not be made: ${describeError(error)}`, error);
  }
}

async function exchange(url: string, init: RequestInit): Promise<Reply> {
  try {
    // This can be repeated even for a change, because the registry recognizes that, and the token
    // is the account's.
    const response = await askService(url, init);
    return { ok: response.ok, status: response.status, text: await response.text() };
  } catch (error) {
    throw new ClientNetworkError('The person registry could not be reached.', error);
  }
}

async function send(request: RegistryRequest): Promise<Reply> {
  const [url, init] = await prepare(request);
  const reply = await giveUpAfter(ANSWER_LIMIT_MS, (signal) => exchange(url, { ...init, signal }));
  requestMetrics.recordHttpCodeResponse(request.operation, reply.status);
  return reply;
}

async function sendWithGoodToken(request: RegistryRequest): Promise<Reply> {
  const reply = await send(request);
  if (reply.status !== HttpStatusCode.FORBIDDEN) return reply;

  await Authentication.invalidateTokenCache();
  return send(request);
}

function toFailure({ status, text }: Reply): Error {
  const message = `The person registry answered with status ${status}.`;
  if (status >= HttpStatusCode.INTERNAL_SERVER_ERROR) return new UnhandledServiceError(message);

  const Failure = REFUSALS.get(parseJson(text, Refusal)?.code) ?? UnhandledBadRequest;
  return new Failure(message);
}

/**
 * Sends a request to the registry. It's repeated after temporary failures, so it has to be safe to
 * repeat. Without a schema, the answer isn't read.
 */
export function askRegistry(request: RegistryRequest): Promise<void>;
export function askRegistry<Answer>(
  request: RegistryRequest,
  schema: v.GenericSchema<unknown, Answer>,
): Promise<Answer>;
export async function askRegistry(
  request: RegistryRequest,
  schema?: v.GenericSchema,
): Promise<unknown> {
  try {
    const reply = await sendWithGoodToken(request);
    if (!reply.ok) throw toFailure(reply);
    if (!schema) return undefined;

    const answer = parseJson(reply.text, schema);
    if (answer !== undefined) return answer;
    throw new UnhandledServiceError("The person registry's answer can't be read.");
  } catch (error) {
    requestMetrics.recordError(request.operation, error);
    cloudLog.error(`${request.operation} failed: ${describeError(error)}`);
    throw error;
  }
}
