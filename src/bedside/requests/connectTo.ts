import * as v from 'valibot';

import { addressOf, methodOf, serviceHosts, type Route } from '#bedside/contract';
import { AccountAuthentication } from '#platform/authentication';
import {
  apiToImplementation,
  ResponseNotOkError,
  ResponseParseError,
} from '#platform/signed-requests';
import {
  buildSettings,
  giveUpAfter,
  NonTimeout,
  ONE_SECOND_MS,
  parseJson,
} from '#platform/utilities';

import { FetchApiError } from './FetchApiError';

/** For a whole call: somebody waits in front of a switch. */
export const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

interface Service {
  host: keyof typeof serviceHosts;
  /** Asked anew for each request: for whom it is. */
  getHeaders: () => Promise<Record<string, string>>;
  /** Gives a refusal the name by which the service's callers know it. */
  nameRefusal?: (refusal: FetchApiError) => Error;
}

interface Details {
  query?: Record<string, string>;
  body?: object;
}

export async function getAccountHeaders() {
  return { authorization: `Bearer ${await AccountAuthentication.getAccountAccessToken()}` };
}

/** In place of an answer's form, where nobody reads the answer: it may hold anything. */
export const anyAnswer = undefined;

const toQuery = (query: Record<string, string>) =>
  Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/**
 * Gives the function that sends one request to the service, for the person for whom it's begun. What
 * has no answer isn't sent again.
 */
export function connectTo({ host, getHeaders, nameRefusal = (refusal) => refusal }: Service) {
  return async function ask<Pattern extends Route, Answer>(
    route: Pattern,
    parameters: Parameters<typeof addressOf<Pattern>>[1],
    schema: v.GenericSchema<unknown, Answer> | typeof anyAnswer,
    { query, body }: Details = {},
  ): Promise<Answer> {
    const send = apiToImplementation(
      {
        name: host,
        method: methodOf(route),
        path: addressOf(route, parameters),
        onArgs: (signal: AbortSignal) => ({
          path: query && `?${toQuery(query)}`,
          body: body && JSON.stringify(body),
          signal,
        }),
        answer: schema,
        authorize: getHeaders,
        attempts: 1,
        getTimeLimitMs: () => NonTimeout,
        onFailure(error): never {
          if (error instanceof ResponseNotOkError) {
            const { status, text } = error;
            const message = `"${route}" was answered with ${status}.`;
            throw nameRefusal(new FetchApiError(message, parseJson(text, v.unknown()), status));
          }
          if (error instanceof ResponseParseError) {
            throw nameRefusal(new FetchApiError(`The answer to "${route}" can't be read.`));
          }
          // What has kept it from an answer is known by its own name.
          throw error instanceof Error && error.cause ? error.cause : error;
        },
      },
      () => buildSettings.get(serviceHosts[host]),
      'BedsideServices',
    );
    return giveUpAfter(TIME_LIMIT_MS, (signal) => send('bedside', signal));
  };
}
