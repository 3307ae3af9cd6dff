import { createCustomError, toError } from '#platform/utilities';

/** A call failed while the internet wasn't reachable. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** No access token was obtained. */
export const MapTokenError = createCustomError('MapTokenError');
/** No answer came: the connection failed. */
export const FetchNetworkError = createCustomError('FetchNetworkError');
/** The service's answer, or a part of it, isn't of the agreed form. */
export const MalformedAnswerError = createCustomError('MalformedAnswerError');

export const messageOf = (failure: unknown): string => toError(failure).message;
