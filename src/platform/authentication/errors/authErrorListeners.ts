import { createListeners } from '../createListeners';
import { countPersonChanges } from '../person/personChange';
import { toAuthError, type AuthError } from './authError';

const listeners = createListeners<[error: AuthError]>('authentication errors');

/**
 * Adds a listener for failed calls and for the phone's own reports. Returns a function that removes
 * it.
 */
export const registerAuthErrorHandlerListener = listeners.add;

export function reportAuthError(failure: unknown): void {
  listeners.tell(toAuthError(failure));
}

/** Makes a call. If it fails, the listeners are told before the caller. */
export async function reportingFailure<Result>(call: () => Promise<Result>): Promise<Result> {
  const personChanges = countPersonChanges();
  try {
    return await call();
  } catch (failure) {
    // A late report that the last session has ended must not end the new one.
    if (countPersonChanges() === personChanges) reportAuthError(failure);
    throw failure;
  }
}
