import { createCustomError } from '#platform/utilities';

// Errors of the registry. If it doesn't answer, the error is the `TimeoutError` of the utilities.

/** The request did not reach the registry, or its answer was lost. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
export const InvalidInputException = createCustomError('InvalidInputException');
/** The account already has the maximum number of persons. */
export const MaxUserException = createCustomError('MaxUserException');
/** Another person of the account has the same name. */
export const DuplicateNameException = createCustomError('DuplicateNameException');
/** The registry refused for any other reason. */
export const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** The registry failed, or its answer can't be read. */
export const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** The request could not be sent, for example because no account is signed in. */
export const UnhandledError = createCustomError('UnhandledError');
