import type { SignInResult } from '#native';

import { UserSignUpExpiredException } from './errors';
import { PersonAuthentication } from './PersonAuthentication';

/** An expired sign-up is over, and the next answer tells how the person stood before it. */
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
