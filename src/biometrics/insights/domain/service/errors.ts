import { createCustomError } from '#platform/utilities';

/** No connection could be made. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** The service answered 400 to 499. */
const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** The service answered 500 or above. */
const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** Any other failure of a request. */
export const UnhandledClientError = createCustomError('UnhandledClientError');
/** The answer isn't of the agreed form. */
export const DeserializationError = createCustomError('DeserializationError');
/** No access token was obtained. */
export const MapTokenError = createCustomError('MapTokenError');

export function translateResponseError({ status }: Response): Error {
  if (status >= 500) return new UnhandledServiceError();
  return status >= 400 ? new UnhandledBadRequest() : new UnhandledClientError();
}
