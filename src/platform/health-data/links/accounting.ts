import { ServerError, ServerParseError } from '@apollo/client';

import { createMetrics } from '#platform/metrics';
import { describeError, monotonicNow } from '#platform/utilities';

import { collaborators, logError } from '../collaborators';
import { MapTokenMissingError, type GraphQLErrorEntry } from '../errors';

const FORBIDDEN = '403';
const UNKNOWN = 'UnknownError';
/** The code by which a GraphQL answer with status 200 reports what is a 403 elsewhere. */
const UNAUTHENTICATED = 'UNAUTHENTICATED';
/** How much of an error page is quoted. It can be long, and its beginning is enough. */
const QUOTED_BODY_LENGTH = 500;

export const chronelMetrics = createMetrics({
  serviceName: 'RivuzeChronel',
  pivots: ['OrvelDeviceType'],
});

function countErrors(...methods: string[]) {
  for (const method of methods) chronelMetrics.recordError(method, 'Error');
}

function hasResponse(error: unknown): error is ServerError | ServerParseError {
  return ServerError.is(error) || ServerParseError.is(error);
}

function extractStatusCodeFromNetworkError(error: Error): string {
  if (error instanceof MapTokenMissingError) return FORBIDDEN;
  return hasResponse(error) ? String(error.statusCode) : UNKNOWN;
}

/** Clears a token that the service has refused, so that the next request gets another. */
export function dropRefusedToken(
  graphQLErrors: readonly GraphQLErrorEntry[],
  networkError: Error | null,
): void {
  const isRefused =
    graphQLErrors.some(({ extensions }) => extensions?.code === UNAUTHENTICATED) ||
    (networkError && extractStatusCodeFromNetworkError(networkError) === FORBIDDEN);
  if (isRefused) void collaborators.authentication.invalidateTokenCache();
}

/** Records metrics for every answer, even one with GraphQL errors. */
export function emitMetricsForSuccess(operation: string, startedAt: number): void {
  chronelMetrics.recordDuration(operation, 'Duration', monotonicNow() - startedAt);
  chronelMetrics.recordCounter('NetworkRequest', 'HTTP.200');
  chronelMetrics.recordCounter(operation, 'HTTP.200');
  chronelMetrics.recordCounter(operation, 'SuccessRate');
  chronelMetrics.recordCounter(operation, 'InternetReachable');
}

export function emitMetricsForError(
  operation: string,
  graphQLErrors: readonly GraphQLErrorEntry[],
  networkError: Error | null,
): void {
  const { isInternetReachable } = collaborators;
  chronelMetrics.recordCounter(operation, 'InternetReachable', isInternetReachable ? 1 : 0);
  if (!isInternetReachable) {
    countErrors(`${operation}.InternetNotReachable`);
    return;
  }

  chronelMetrics.recordCounter(operation, 'SuccessRate', 0);
  chronelMetrics.recordCounter('NetworkRequest', 'HTTP.200', 0);
  chronelMetrics.recordCounter(operation, 'HTTP.200', 0);

  for (const { name, message } of graphQLErrors) {
    const method = `${operation}.GraphQLError.${name || 'noErrorType'}`;
    countErrors('GraphQLError', `${operation}.GraphQLError`, method);
    logError(`${method}: ${message}`);
  }
  if (networkError) accountForNetworkError(operation, networkError);
}

function accountForNetworkError(operation: string, error: Error) {
  const status = extractStatusCodeFromNetworkError(error);
  if (status === UNKNOWN) {
    logError(`MeshLineClient received error without statusCode: ${describeError(error)}`);
  }
  const method = `${operation}.NetworkError`;
  countErrors('NetworkError', `NetworkError.${status}`, method, `${method}.${status}`);
  if (!hasResponse(error)) {
    logError(method);
    return;
  }
  // An incomplete answer with a successful status contains the person's health data, so its text
  // isn't logged.
  const text = error.statusCode < 300 ? error.name : error.bodyText.slice(0, QUOTED_BODY_LENGTH);
  logError(`${method}.${status}: ${text}`);
}
