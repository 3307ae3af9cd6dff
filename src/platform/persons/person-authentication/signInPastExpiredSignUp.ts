import type { SignInResult } from '#native';

import { UserSignUpExpiredException } from './errors';
import { PersonAuthentication } from './PersonAuthentication';

/**
 * Signs in again after an expired sign-up. That is then over, and the next answer tells the
 * person's earlier state.
 */
export async function signInPastExpiredSignUp(
  personId: string,
  onExpired?: () => void,
): Promise<SignInResult> {
  try {
    return await PersonAuthentication.signIn(personId);
  } catch (error) {
    if (!(error instanceof UserSignUpExpiredException)) throw error;
    onExpired?.();
    return PersonAuthentication.signIn(personId);
  }
}
