import { createCustomError } from '#platform/utilities';

/** The service can't be reached. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** The service answered 400 to 499. */
export const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** The service answered 500 or above. */
export const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** Any other failure of a request. */
export const UnhandledClientError = createCustomError('UnhandledClientError');
