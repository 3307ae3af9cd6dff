import { NativeAuthentication } from '#native';

import { toAuthError } from '../errors/authError';

/** A phone that can't be asked itself has an id only for an account that is signed in. */
export async function isLoggedIn(): Promise<boolean> {
  if (NativeAuthentication.isLoggedIn) return NativeAuthentication.isLoggedIn();
  try {
    return Boolean(await NativeAuthentication.getDirectedId());
  } catch (failure) {
    if (toAuthError(failure).type === 'NETWORK_ERROR') throw failure;
    return false;
  }
}
