import { NativeAuthentication } from '#native';

import { toAuthError } from '../errors/authError';

/**
 * Whether an account is signed in. If the phone doesn't answer, the stored id decides, which only
 * exists for a signed-in account.
 */
export async function isLoggedIn(): Promise<boolean> {
  if (NativeAuthentication.isLoggedIn) return NativeAuthentication.isLoggedIn();
  try {
    return Boolean(await NativeAuthentication.getDirectedId());
  } catch (failure) {
    if (toAuthError(failure).type === 'NETWORK_ERROR') throw failure;
    return false;
  }
}
