import { createCustomError } from '#platform/utilities';

/** Thrown when the service can't be reached. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** Thrown when the service has answered 400 to 499. */
export const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** Thrown when the service has answered 500 or above. */
export const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** Thrown for any other failure of a request. */
export const UnhandledClientError = createCustomError('UnhandledClientError');
