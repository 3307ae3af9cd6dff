import * as v from 'valibot';

import { addressOf, methodOf, serviceHosts, type Route } from '#bedside/contract';
import { AccountAuthentication } from '#platform/authentication';
import {
  apiToImplementation,
  ResponseNotOkError,
  ResponseParseError,
} from '#platform/signed-requests';
import { buildSettings, parseJson } from '#platform/utilities';

import { FetchApiError } from './FetchApiError';

interface Service {
  host: keyof typeof serviceHosts;
  /** Asked anew for each request: for whom it is. */
  getHeaders: () => Promise<Record<string, string>>;
  /** Gives a refusal the name by which the service's callers know it. */
  nameRefusal?: (refusal: FetchApiError) => Error;
  /** Set to 1 if the caller repeats questions itself. */
  attempts?: 1;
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
 * Gives the function that sends one request to the service, for the person for whom it's begun. Only
 * questions are sent again.
 */
export function connectTo({
  host,
  getHeaders,
  nameRefusal = (refusal) => refusal,
  attempts,
}: Service) {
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
        onArgs: () => ({
          path: query && `?${toQuery(query)}`,
          body: body && JSON.stringify(body),
        }),
        answer: schema,
        authorize: getHeaders,
        attempts: methodOf(route) === 'GET' ? attempts : 1,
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
    return send('bedside');
  };
}
