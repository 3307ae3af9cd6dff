/*
 * Errors for a failed partner call and for one that ran out of time.
 */
import { createCustomError } from '#platform/utilities';

export const ThirdPartyError = createCustomError('ThirdPartyError');
export const ThirdPartyTimeoutError = createCustomError('ThirdPartyTimeoutError');
