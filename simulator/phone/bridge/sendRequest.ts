import * as v from 'valibot';

import { subscribeToSimulatedState } from '#simulator/state';
import { StepFailedError, type takeStep } from '#simulator/steps';

import { network } from '../modules/network';

export type Send = (request: Request) => Promise<Response>;

const GraphqlBody = v.pipe(v.string(), v.parseJson(), v.object({ operationName: v.string() }));

/**
 * The request's name: host and path, and what is asked for, such as the GraphQL operation, the list
 * service's, or the kind of widgets. The query string is left out, because it may hold a token.
 */
function nameRequest(url: string, { body, headers }: RequestInit): string {
  const { host, pathname } = new URL(url);
  const graphql = v.safeParse(GraphqlBody, body);
  const given = new Headers(headers);
  const subject = graphql.success
    ? graphql.output.operationName
    : (given.get('widget-strategy') ?? given.get('list-operation'));
  return subject ? `${host}${pathname} ${subject}` : host + pathname;
}

/**
 * Keeps a request's text at hand. A browser reads a body between other tasks, so a page that is
 * busy drawing would wait for its own service, as no phone does.
 */
function withTextAtHand(request: Request, { body }: RequestInit): Request {
  if (typeof body !== 'string') return request;
  return Object.assign(request, { text: async () => body, clone: () => request });
}

function createRequest(url: string, init: RequestInit): Request {
  const headers = new Headers(init.headers);
  // A browser's `Request` silently drops this header.
  const cookie = headers.get('cookie');
  if (cookie !== null) headers.set('x-simulated-cookie', cookie);
  headers.delete('cookie');
  return withTextAtHand(new Request(url, { ...init, headers }), init);
}

const networkError = () => new TypeError('Network request failed');

/** The error of an aborted request. As on the phone, it has no reason. */
const abortError = () => Object.assign(new Error('Aborted'), { name: 'AbortError' });

/** The phone's `fetch`: it fails as soon as the caller aborts or the network goes. */
export async function sendRequest(
  url: string,
  init: RequestInit,
  send: Send,
  take: typeof takeStep,
): Promise<Response> {
  const { signal } = init;
  if (signal?.aborted) throw abortError();

  const underWay = new AbortController();
  const request = createRequest(url, { ...init, signal: underWay.signal });

  return new Promise((resolve, reject) => {
    const onAbort = () => giveUp(abortError());
    signal?.addEventListener('abort', onAbort);
    const unsubscribe = subscribeToSimulatedState(() => {
      if (!network.isOnline()) giveUp(networkError());
    });

    function stopWatching() {
      signal?.removeEventListener('abort', onAbort);
      unsubscribe();
    }

    function giveUp(error: Error) {
      stopWatching();
      reject(error);
      underWay.abort();
    }

    take(nameRequest(url, init), () => {
      if (underWay.signal.aborted || !network.isOnline()) throw networkError();
      return send(request);
    })
      .finally(stopWatching)
      .then(resolve, (error) => reject(error instanceof StepFailedError ? networkError() : error));
  });
}
