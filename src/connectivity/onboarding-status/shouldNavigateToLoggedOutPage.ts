import { Authentication } from '#platform/authentication';

/** True for somebody who was signed in on this phone and is no longer: a newcomer gets a welcome. */
export async function shouldNavigateToLoggedOutPage(): Promise<boolean> {
  const isLoggedIn = await Authentication.isLoggedIn();
  const hasSignedInBefore = await Authentication.hasUserSignedInBefore();

  if (isLoggedIn && !hasSignedInBefore) {
    throw new Error(
      'Signed in now but never before: reading the key-value store or setting the signed-in-before flag failed.',
    );
  }
  return !isLoggedIn && hasSignedInBefore;
}
