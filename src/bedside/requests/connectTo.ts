import * as v from 'valibot';

import { addressOf, serviceHosts, type Route } from '#bedside/contract';
import { nativeFetch } from '#native';
import { AccountAuthentication, Authentication } from '#platform/authentication';
import {
  buildSettings,
  giveUpAfter,
  HttpStatusCode,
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
  limitMs?: number;
}

export async function getAccountHeaders() {
  return { authorization: `Bearer ${await AccountAuthentication.getAccountAccessToken()}` };
}

/** The answer to a request that is answered with an empty body. */
export const nothing = v.null();

const toQuery = (query: Record<string, string>) =>
  Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/** Gives the function that sends one request to the service. What has no answer isn't sent again. */
export function connectTo({ host, getHeaders, nameRefusal = (refusal) => refusal }: Service) {
  return async function ask<Pattern extends Route, Answer>(
    route: Pattern,
    parameters: Parameters<typeof addressOf<Pattern>>[1],
    schema: v.GenericSchema<unknown, Answer>,
    { query, body, limitMs = TIME_LIMIT_MS }: Details = {},
  ): Promise<Answer> {
    const path = addressOf(route, parameters) + (query ? `?${toQuery(query)}` : '');

    async function send(signal: AbortSignal) {
      const response = await nativeFetch(
        `https://${buildSettings.get(serviceHosts[host])}${path}`,
        {
          method: route.slice(0, route.indexOf(' ')),
          headers: { ...(await getHeaders()), 'content-type': 'application/json' },
          // The account's cookies go where they are meant to go, and no others with them.
          credentials: 'omit',
          body: body && JSON.stringify(body),
          signal,
        },
      );
      const status: HttpStatusCode = response.status;
      return { ok: response.ok, status, text: await response.text() };
    }

    const { ok, status, text } = await giveUpAfter(limitMs, async (signal) => {
      const reply = await send(signal);
      if (reply.status !== HttpStatusCode.FORBIDDEN) return reply;
      // The token may be too old.
      await Authentication.invalidateTokenCache();
      return send(signal);
    });
    if (!ok) {
      const message = `"${route}" was answered with ${status}.`;
      throw nameRefusal(new FetchApiError(message, parseJson(text, v.unknown()), status));
    }
    const answer = parseJson(text || 'null', schema);
    if (answer !== undefined) return answer;
    throw nameRefusal(new FetchApiError(`The answer to "${route}" can't be read.`));
  };
}
