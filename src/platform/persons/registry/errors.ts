import { createCustomError } from '#platform/utilities';

// A registry that stays silent is the `TimeoutError` of the utilities.

/** The request did not reach the registry, or its answer did not reach us. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
export const InvalidInputException = createCustomError('InvalidInputException');
/** The account has as many persons as it may have. */
export const MaxUserException = createCustomError('MaxUserException');
/** Another person of the account has that name. */
export const DuplicateNameException = createCustomError('DuplicateNameException');
/** The registry refused for any other reason. */
export const UnhandledBadRequest = createCustomError('UnhandledBadRequest');
/** The registry failed, or its answer can't be read. */
export const UnhandledServiceError = createCustomError('UnhandledServiceError');
/** The request could not be made, as when no account is signed in. */
export const UnhandledError = createCustomError('UnhandledError');
