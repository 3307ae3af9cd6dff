import * as v from 'valibot';

import type { AuthenticationErrorCode } from '#native';
import { getErrorCode, toError } from '#platform/utilities';

/** A failure of the phone's authentication, described by what the application can do about it. */
export interface AuthError {
  type: AuthenticationErrorCode;
}

const ErrorType = v.fallback(
  v.picklist([
    'USER_CANCELLED',
    'NETWORK_ERROR',
    'USER_HAS_LOGGED_OUT',
    'NOT_LOGGED_IN',
    'PERSON_NOT_FOUND',
    'UNKNOWN_ERROR',
  ]),
  'UNKNOWN_ERROR',
);

export function mapErrorCode(code: unknown): AuthError['type'] {
  return v.parse(ErrorType, code);
}

export function toAuthError(failure: unknown): AuthError {
  return { type: mapErrorCode(getErrorCode(failure)) };
}

export async function handleErrorAsync(failure: unknown): Promise<AuthError> {
  return toAuthError(failure);
}

export function codeOrNameOf(failure: unknown): string {
  return getErrorCode(failure) ?? toError(failure).name;
}

/**
 * Formats a failure for the log. `JSON.stringify` alone would leave out an error's name and
 * message.
 */
export function failureAsJson(failure: unknown): string {
  const { name, message } = toError(failure);
  return JSON.stringify({ name, code: getErrorCode(failure), message });
}
