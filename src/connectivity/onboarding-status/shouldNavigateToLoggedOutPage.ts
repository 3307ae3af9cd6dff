import { Authentication } from '#platform/authentication';

/**
 * Whether to show the logged-out page: the person was signed in on this phone and no longer is. New
 * people get a welcome instead.
 */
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
