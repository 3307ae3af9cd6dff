import {
  commonAuthSetFeatureStage,
  commonAuthSetIsLoggingOut,
  commonAuthSetLoggedIn,
  dispatch,
  getState,
} from '#core/store';
import { NativeAuthentication } from '#native';
import { createCustomError, executeWithTimeout, ONE_SECOND_MS } from '#platform/utilities';

import { logAuthModuleLogOutEvent } from '../analytics';
import { codeOrNameOf, failureAsJson } from '../errors/authError';
import { log } from '../log';
import { announcePersonChange } from '../person/personChange';
import { invalidateTokens } from '../tokens/tokenCache';
import { LogoutListener } from './LogoutListener';
import { oneAtATime } from './oneAtATime';
import { isOwnerLeaving, noteLeaving, noteStaying, releasePhone } from './phoneOwner';

/** The signing-out page has no way back, so no step may take for ever. */
const STEP_LIMIT_MS = 30 * ONE_SECOND_MS;
/** A start shows nothing meanwhile. What ends later is still followed. */
const STEP_LIMIT_AT_START_MS = 8 * ONE_SECOND_MS;

const BandDeregistrationMissingError = createCustomError('BandDeregistrationMissingError');

let deregisterBand: (() => Promise<unknown>) | undefined;

/** Hands in, at start, what takes the stored band off account and phone. Until then `logOut` refuses. */
export function installBandDeregistration(deregisterDevice: () => Promise<unknown>): void {
  deregisterBand = deregisterDevice;
}

/** Who can't be told counts as signed in: nothing of theirs is lost then. */
async function isStillSignedIn(): Promise<boolean> {
  try {
    return await executeWithTimeout(() => NativeAuthentication.isLoggedIn());
  } catch (failure) {
    log.error(`Can't tell whether the account has signed out: ${failureAsJson(failure)}`);
    return true;
  }
}

async function signOutOfPhone(limitMs: number): Promise<void> {
  const signedOut = NativeAuthentication.logOut();
  signedOut.then(followLateSignOut, () => {});
  await executeWithTimeout(() => signedOut, limitMs);
}

/** Rejects if the account is still signed in. */
async function leaveAccount(stepLimitMs: number): Promise<void> {
  await noteLeaving();
  try {
    if (!deregisterBand) {
      throw new BandDeregistrationMissingError('Signing out would leave the band on the account.');
    }
    await executeWithTimeout(deregisterBand, stepLimitMs);
    await signOutOfPhone(stepLimitMs);
  } catch (failure) {
    invalidateTokens();
    logAuthModuleLogOutEvent(codeOrNameOf(failure));
    log.error(`Error logging out user: ${failureAsJson(failure)}`);
    // A step that took too long, or lost its answer, may have done its work.
    if (!(await isStillSignedIn())) return;
    await noteStaying();
    throw failure;
  }
}

async function forgetAccount(): Promise<void> {
  invalidateTokens();
  logAuthModuleLogOutEvent();
  announcePersonChange();
  await releasePhone();
}

/** The phone has signed out after all, when the sign-out had long counted as failed. */
async function followLateSignOut(): Promise<void> {
  const isTakenForSignedIn = () => getState().common?.authentication.logInStatus === 'LOGGED_IN';
  if (!isTakenForSignedIn() || (await isStillSignedIn()) || !isTakenForSignedIn()) return;

  log.info('The phone has signed out late');
  await noteLeaving();
  await forgetAccount();
}

export async function logOut(): Promise<void> {
  log.info('Trying to logout user');
  const featureStage = getState().common?.authentication.featureStage;
  LogoutListener.notifyLogOut();
  dispatch(commonAuthSetIsLoggingOut());
  dispatch(commonAuthSetFeatureStage('Public'));

  try {
    await leaveAccount(STEP_LIMIT_MS);
  } catch (failure) {
    dispatch(commonAuthSetLoggedIn());
    if (featureStage !== undefined) dispatch(commonAuthSetFeatureStage(featureStage));
    LogoutListener.notifyLogOutFailure(failure);
    throw failure;
  }
  await forgetAccount();
}

/**
 * For each start: finishes a sign-out that a kill has cut short, without a page of its own. Whether
 * it has done so.
 */
export const finishLogOut = oneAtATime(async (): Promise<boolean> => {
  if (!(await isOwnerLeaving())) return false;

  log.info('Finishing the sign-out of an earlier run');
  try {
    if (await isStillSignedIn()) await leaveAccount(STEP_LIMIT_AT_START_MS);
  } catch (failure) {
    LogoutListener.notifyLogOutFailure(failure);
    return false;
  }
  await forgetAccount();
  return true;
});
