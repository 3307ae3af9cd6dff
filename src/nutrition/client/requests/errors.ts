import { createCustomError } from '#platform/utilities';

/** The request never reached the service. */
export const MealPlannerClientNetworkError = createCustomError('ClientNetworkError');
/** The service has refused the request, with a status from 400 to 499. */
export const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** The service has failed, with a status from 500. */
export const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** The service gave any other answer that isn't a success. */
export const UnhandledClientError = createCustomError('UnhandledClientError');
/** There is no access token. */
export const MapTokenError = createCustomError('MapTokenError');
/** The answer can't be read. */
export const DeserializationError = createCustomError('DeserializationError');
/** No answer came in time, after all attempts. */
export const TimeoutError = createCustomError('TimeoutError');
