import { rivuzeLifecycleManager } from '#core/lifecycle';
import {
  commonAuthSetIsLoggingIn,
  commonAuthSetLoggedIn,
  commonAuthSetLogInError,
  dispatch,
} from '#core/store';
import { NativeAuthentication } from '#native';
import { executeWithTimeout } from '#platform/utilities';

import { logAuthModuleLogInEvent } from '../analytics';
import { codeOrNameOf, failureAsJson, toAuthError } from '../errors/authError';
import { log } from '../log';
import { removeFormerValues } from '../person/formerValues';
import { announcePersonChange } from '../person/personChange';
import { invalidateTokens } from '../tokens/tokenCache';
import { finishLogOut } from './logOut';
import { isOwnerLeaving, takeOverPhone } from './phoneOwner';
import { setHasUserSignedInBefore } from './signedInBefore';

const askWhoIsSignedIn = () => executeWithTimeout(() => NativeAuthentication.getDirectedId());

async function openSignInPage(): Promise<void> {
  try {
    log.info('Trying to login user');
    await NativeAuthentication.logIn();
  } finally {
    invalidateTokens();
  }
}

async function signIn(): Promise<void> {
  await openSignInPage();
  void setHasUserSignedInBefore();
  announcePersonChange();
  const directedId = await askWhoIsSignedIn();
  await takeOverPhone(directedId);
  await removeFormerValues((owner) => !owner.includes(`:${directedId}:`)).catch(
    (failure: unknown) =>
      log.error(`An earlier release's values are still here: ${failureAsJson(failure)}`),
  );
}

export async function logIn(): Promise<void> {
  dispatch(commonAuthSetIsLoggingIn());
  await signIn().catch((failure: unknown) => {
    dispatch(commonAuthSetLogInError(new Error(toAuthError(failure).type)));
    logAuthModuleLogInEvent(codeOrNameOf(failure));
    log.error(`Error logging in user: ${failureAsJson(failure)}`);
    throw failure;
  });

  dispatch(commonAuthSetLoggedIn());
  rivuzeLifecycleManager.notifyAccountAuthenticated();
  logAuthModuleLogInEvent();
}

/**
 * Prepares the phone for this account, and answers whether that has worked. If not, the sign-in
 * isn't complete, and has to be repeated.
 */
async function takesOverPhone(directedId: string): Promise<boolean> {
  try {
    await takeOverPhone(directedId);
    return true;
  } catch (failure) {
    log.error(`The phone stays with the last account: ${failureAsJson(failure)}`);
    return false;
  }
}

export async function resumeSession(): Promise<boolean> {
  void setHasUserSignedInBefore();
  try {
    const directedId = await askWhoIsSignedIn();
    const staysSignedIn = (await isOwnerLeaving(directedId))
      ? !(await finishLogOut())
      : await takesOverPhone(directedId);
    if (!staysSignedIn) return false;
  } catch (failure) {
    log.error(`Can't tell which account is signed in: ${failureAsJson(failure)}`);
  }
  dispatch(commonAuthSetLoggedIn());
  return true;
}
