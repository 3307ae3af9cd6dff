import { createCustomError, toError } from '#platform/utilities';

/** Thrown when a call has failed without an internet connection. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** Thrown when there's no access token. */
export const MapTokenError = createCustomError('MapTokenError');
/** Thrown when the connection has failed and there was no answer. */
export const FetchNetworkError = createCustomError('FetchNetworkError');
/** Thrown when the service's answer, or a part of it, has the wrong form. */
export const MalformedAnswerError = createCustomError('MalformedAnswerError');

export const messageOf = (failure: unknown): string => toError(failure).message;
