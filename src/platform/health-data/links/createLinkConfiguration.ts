import { ApolloLink } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';
import { BaseHttpLink } from '@apollo/client/link/http';
import { OperationTypeNode } from 'graphql';
import { defer, switchMap, tap, throwError, timeout } from 'rxjs';

import { nativeFetch } from '#native';
import {
  ANSWER_LIMIT_MS,
  askService,
  buildSettings,
  monotonicNow,
  TimeoutError,
} from '#platform/utilities';

import { MapTokenMissingError } from '../errors';
import {
  chronelMetrics,
  dropRefusedToken,
  emitMetricsForError,
  emitMetricsForSuccess,
} from './accounting';
import { toMeshLineError } from './toMeshLineError';

declare module '@apollo/client' {
  interface DefaultContext {
    timeLimitMs?: number;
  }
}

const nameOf = ({ operationName }: ApolloLink.Operation) => operationName ?? 'Unnamed';

function whenAnswered(record: (operation: string, startedAt: number) => void) {
  return new ApolloLink((operation, forward) => {
    const startedAt = monotonicNow();
    return forward(operation).pipe(tap({ complete: () => record(nameOf(operation), startedAt) }));
  });
}

function recordQueryDuration(operation: string, startedAt: number) {
  chronelMetrics.recordDuration(operation, 'QueryDuration', monotonicNow() - startedAt);
}

function accountForErrors() {
  return new ErrorLink(({ operation, error }) => {
    const { graphQLErrors, networkError } = toMeshLineError(error);
    dropRefusedToken(graphQLErrors, networkError);
    emitMetricsForError(nameOf(operation), graphQLErrors, networkError);
  });
}

/**
 * Creates a time limit. When it's reached, a running request is aborted, and one that waits for its
 * token is never sent.
 */
function limitTime() {
  return new ApolloLink((operation, forward) => {
    const { timeLimitMs = ANSWER_LIMIT_MS } = operation.getContext();
    const tooLate = () => new TimeoutError(`${nameOf(operation)} took over ${timeLimitMs} ms.`);
    return forward(operation).pipe(
      timeout({ first: timeLimitMs, with: () => throwError(tooLate) }),
    );
  });
}

function contextAppender(getToken: () => Promise<unknown>) {
  return new ApolloLink((operation, forward) =>
    defer(getToken).pipe(
      switchMap((token) => {
        if (typeof token !== 'string' || !token) {
          throw new MapTokenMissingError('token is mal-formed, either is not a string or is empty');
        }
        const apiKey = buildSettings.get('healthDataApiKey');
        operation.setContext({ headers: { map: token, 'x-api-key': apiKey } });
        return forward(operation);
      }),
    ),
  );
}

function sendOverHttp(send: typeof nativeFetch) {
  return new BaseHttpLink({
    uri: () => `${buildSettings.get('healthDataEndpoint')}/`,
    fetch: (url, init) => send(url instanceof Request ? url.url : String(url), init),
  });
}

/** Creates the links that every operation passes on its way to the network. */
export function createLinkConfiguration(getToken: () => Promise<unknown>): ApolloLink {
  return ApolloLink.from([
    whenAnswered(emitMetricsForSuccess),
    accountForErrors(),
    limitTime(),
    contextAppender(getToken),
    whenAnswered(recordQueryDuration),
    ApolloLink.split(
      ({ operationType }) => operationType === OperationTypeNode.QUERY,
      sendOverHttp(askService),
      sendOverHttp(nativeFetch),
    ),
  ]);
}
