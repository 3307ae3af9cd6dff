import { createListeners } from '../createListeners';
import { countPersonChanges } from '../person/personChange';
import { toAuthError, type AuthError } from './authError';

const listeners = createListeners<[error: AuthError]>('authentication errors');

/** Hears of failed calls and of the phone's own reports, until the returned function is called. */
export const registerAuthErrorHandlerListener = listeners.add;

export function reportAuthError(failure: unknown): void {
  listeners.tell(toAuthError(failure));
}

/** Makes the call, and tells the listeners of its failure before the caller gets it. */
export async function reportingFailure<Result>(call: () => Promise<Result>): Promise<Result> {
  const personChanges = countPersonChanges();
  try {
    return await call();
  } catch (failure) {
    // Late news that the last session has ended must not end the new one.
    if (countPersonChanges() === personChanges) reportAuthError(failure);
    throw failure;
  }
}
