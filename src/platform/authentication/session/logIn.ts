import { rivuzeLifecycleManager } from '#core/lifecycle';
import {
  commonAuthSetIsLoggingIn,
  commonAuthSetLoggedIn,
  commonAuthSetLogInError,
  dispatch,
} from '#core/store';
import { NativeAuthentication, type LogInResult } from '#native';
import { executeWithTimeout } from '#platform/utilities';

import { logAuthModuleLogInEvent } from '../analytics';
import { codeOrNameOf, failureAsJson, toAuthError } from '../errors/authError';
import { log } from '../log';
import { announcePersonChange } from '../person/personChange';
import { invalidateTokens } from '../tokens/tokenCache';
import { finishLogOut } from './logOut';
import { isOwnerLeaving, takeOverPhone } from './phoneOwner';
import { setHasUserSignedInBefore } from './signedInBefore';

async function openSignInPage(): Promise<LogInResult> {
  try {
    log.info('Trying to login user');
    return await NativeAuthentication.logIn();
  } catch (failure) {
    dispatch(commonAuthSetLogInError(new Error(toAuthError(failure).type)));
    logAuthModuleLogInEvent(codeOrNameOf(failure));
    log.error(`Error logging in user: ${failureAsJson(failure)}`);
    throw failure;
  } finally {
    invalidateTokens();
  }
}

export async function logIn(): Promise<LogInResult> {
  dispatch(commonAuthSetIsLoggingIn());
  const result = await openSignInPage();

  void setHasUserSignedInBefore();
  announcePersonChange();
  await takeOverPhone(result.directedId);

  dispatch(commonAuthSetLoggedIn());
  rivuzeLifecycleManager.notifyAccountAuthenticated();
  logAuthModuleLogInEvent();
  return result;
}

export async function resumeSession(): Promise<boolean> {
  void setHasUserSignedInBefore();
  try {
    const directedId = await executeWithTimeout(() => NativeAuthentication.getDirectedId());
    if (!(await isOwnerLeaving(directedId))) await takeOverPhone(directedId);
    else if (await finishLogOut()) return false;
  } catch (failure) {
    log.error(`Can't tell which account is signed in: ${failureAsJson(failure)}`);
  }
  dispatch(commonAuthSetLoggedIn());
  return true;
}
