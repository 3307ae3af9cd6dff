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
  /** Creates the headers of a request. It's called each time, because they depend on the person. */
  getHeaders: () => Promise<Record<string, string>>;
  /** Turns a refusal into the error that the service's callers expect. */
  nameRefusal?: (refusal: FetchApiError) => Error;
  /** The number of attempts. It's 1 if the caller repeats questions itself. */
  attempts?: 1;
}

interface Details {
  query?: Record<string, string>;
  body?: object;
}

export async function getAccountHeaders() {
  return { authorization: `Bearer ${await AccountAuthentication.getAccountAccessToken()}` };
}

/** Replaces the schema of an answer that isn't read, so that it may hold anything. */
export const anyAnswer = undefined;

const toQuery = (query: Record<string, string>) =>
  Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/**
 * Creates a function that sends a request to the service, for the person who is current at its
 * beginning. Only reads are repeated.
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
          // The cause is more specific than this error.
          throw error instanceof Error && error.cause ? error.cause : error;
        },
      },
      () => buildSettings.get(serviceHosts[host]),
      'BedsideServices',
    );
    return send('bedside');
  };
}
