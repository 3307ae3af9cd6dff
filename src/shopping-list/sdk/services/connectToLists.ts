import type * as v from 'valibot';

import { nativeFetch } from '#native';
import { Authentication, mapErrorCode } from '#platform/authentication';
import {
  ANSWER_LIMIT_MS,
  askService,
  createLogger,
  getErrorCode,
  giveUpAfter,
  isKnownToBeOffline,
  parseJson,
  TimeoutError,
} from '#platform/utilities';

import type { SdkConfiguration } from '../configuration/hostServices';
import { ListServiceError, type ListServiceFailure } from '../ListServiceError';

interface Call {
  /** The call's name in the service's log. */
  name: string;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  /** The parameters in the address. Undefined ones are left out. */
  query?: Record<string, string | number | undefined>;
  body?: object;
  /** The person whose token the call carries. By default the current one. */
  personId?: string;
}

const FAILURES: Readonly<Partial<Record<number, ListServiceFailure>>> = {
  401: 'unauthorized',
  403: 'unauthorized',
  404: 'gone',
  408: 'unreachable',
  409: 'otherVersion',
  410: 'gone',
  429: 'unavailable',
  502: 'unreachable',
  504: 'unreachable',
};

const log = createLogger('ShoppingListService');

const failureOf = (status: number): ListServiceFailure =>
  FAILURES[status] ?? (status >= 500 ? 'unavailable' : 'refused');

function toQuery(query: NonNullable<Call['query']>): string {
  const given = Object.entries(query).flatMap(([name, value]) =>
    value === undefined ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return given.length > 0 ? `?${given.join('&')}` : '';
}

async function toTokenFailure(error: unknown): Promise<ListServiceError> {
  // Without a network there's no telling whether the person is still signed in.
  const isAboutNetwork =
    error instanceof TimeoutError ||
    mapErrorCode(getErrorCode(error)) === 'NETWORK_ERROR' ||
    (await isKnownToBeOffline());
  return new ListServiceError(isAboutNetwork ? 'unreachable' : 'unauthorized', error);
}

/**
 * Gives the functions that make one call of the list service, and reject with a `ListServiceError`.
 * A change that has no answer isn't sent again: the queue does that.
 */
export function connectToLists(
  baseUrl: string,
  authTokenGetter: SdkConfiguration['authTokenGetter'],
  getMoreHeaders: SdkConfiguration['httpHeadersDelegationHandler'],
) {
  const getToken = (personId: string | undefined) =>
    personId === undefined ? authTokenGetter() : Authentication.getAccessTokenForPerson(personId);

  async function send(call: Call, signal: AbortSignal) {
    const { name, method = 'GET', path, query = {}, body, personId } = call;
    const token = await getToken(personId).catch(async (error: unknown) => {
      throw await toTokenFailure(error);
    });
    const request = method === 'GET' ? askService : nativeFetch;
    const response = await request(baseUrl + path + toQuery(query), {
      method,
      headers: {
        'content-type': 'application/json',
        'list-operation': name,
        ...(await getMoreHeaders?.()),
        map: token,
      },
      body: body && JSON.stringify(body),
      signal,
    });
    return { ok: response.ok, status: response.status, text: await response.text() };
  }

  async function sendWithValidToken(call: Call, signal: AbortSignal) {
    const reply = await send(call, signal);
    if (failureOf(reply.status) !== 'unauthorized') return reply;
    // The current person's token is kept, and may be too old.
    if (call.personId === undefined) await Authentication.invalidateTokenCache();
    return send(call, signal);
  }

  /**
   * Sends a change. Once the service has accepted it, it's done, even if the answer can't be read.
   */
  async function tell(call: Call): Promise<string> {
    const { ok, status, text } = await giveUpAfter(ANSWER_LIMIT_MS, (signal) =>
      sendWithValidToken(call, signal),
    ).catch((error: unknown) => {
      throw error instanceof ListServiceError ? error : new ListServiceError('unreachable', error);
    });
    if (!ok)
      throw new ListServiceError(failureOf(status), `${call.name} was answered with ${status}.`);
    // A hotel's sign-in page is no answer of the service.
    if (text.trimStart().startsWith('<'))
      throw new ListServiceError('unreachable', 'It is a page.');
    return text;
  }

  async function ask<Answer>(
    schema: v.GenericSchema<unknown, Answer>,
    call: Call,
  ): Promise<Answer> {
    const answer = parseJson(await tell(call), schema);
    if (answer !== undefined) return answer;
    log.error(`The answer to ${call.name} can't be read.`);
    throw new ListServiceError('unreachable', "The answer can't be read.");
  }

  return { ask, tell };
}
