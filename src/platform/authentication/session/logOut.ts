import {
  commonAuthSetFeatureStage,
  commonAuthSetIsLoggingOut,
  commonAuthSetLoggedIn,
  dispatch,
  getState,
} from '#core/store';
import { NativeAuthentication } from '#native';
import {
  createCustomError,
  executeWithTimeout,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  timeout,
  withTimeLimit,
} from '#platform/utilities';

import { logAuthModuleLogOutEvent } from '../analytics';
import { codeOrNameOf, failureAsJson } from '../errors/authError';
import { log } from '../log';
import { PersonChangedError } from '../person/createPersonCheck';
import { announcePersonChange } from '../person/personChange';
import { invalidateTokens } from '../tokens/tokenCache';
import { isLoggedIn } from './isLoggedIn';
import { LogoutListener } from './LogoutListener';
import { oneAtATime } from './oneAtATime';
import { isOwnerLeaving, noteLeaving, noteStaying, releasePhone } from './phoneOwner';

/** The signing-out page has no way back. */
const WAITING_LIMIT_MS = 30 * ONE_SECOND_MS;
/** A start shows nothing meanwhile. */
const WAITING_LIMIT_AT_START_MS = 8 * ONE_SECOND_MS;
const LAST_ROUNDS_LIMIT_MS = 3 * ONE_SECOND_MS;

/** Nobody waits any longer. The sign-out itself goes on to its end, also after a kill. */
export const SlowLogOutError = createCustomError('SlowLogOutError');

const BandDeregistrationMissingError = createCustomError('BandDeregistrationMissingError');

let deregisterBand: (() => Promise<unknown>) | undefined;

/**
 * Hands in, at start, what takes the stored band off account and phone. Until then `logOut`
 * refuses.
 */
export function installBandDeregistration(deregisterDevice: () => Promise<unknown>): void {
  deregisterBand = deregisterDevice;
}

/** Who can't be told counts as signed in: nothing of theirs is lost then. */
async function isStillSignedIn(): Promise<boolean> {
  try {
    return await executeWithTimeout(isLoggedIn);
  } catch (failure) {
    log.error(`Can't tell whether the account has signed out: ${failureAsJson(failure)}`);
    return true;
  }
}

/** What isn't sent by then waits on this phone, to which its owner may never come back. */
async function sendWhatWaits(): Promise<void> {
  if (await isKnownToBeOffline()) return;
  try {
    await timeout(LogoutListener.runLastRounds(), LAST_ROUNDS_LIMIT_MS);
  } catch {
    log.warn('The sign-out goes on, though something may still wait for its service.');
  }
}

/** The phone's answer can be lost, or the work be done in spite of a failure. */
async function signOutOfPhone(): Promise<void> {
  const signedOut = NativeAuthentication.logOut();
  try {
    await executeWithTimeout(() => signedOut);
  } catch {
    if (await isStillSignedIn()) await signedOut;
  }
}

async function forgetAccount(): Promise<void> {
  invalidateTokens();
  logAuthModuleLogOutEvent();
  announcePersonChange();
  await releasePhone();
}

const isTakenForSignedIn = () => getState().common?.authentication.logInStatus === 'LOGGED_IN';

/** However long it takes. If it rejects, the account is still signed in. */
const leaveAccount = oneAtATime(async () => {
  await noteLeaving();
  try {
    if (!deregisterBand) {
      throw new BandDeregistrationMissingError('Signing out would leave the band on the account.');
    }
    // A workout may need the band's serial number.
    await sendWhatWaits();
    await deregisterBand();
    // Whoever has signed in meanwhile stays.
    if (!(await isOwnerLeaving())) throw new PersonChangedError('Somebody else has signed in.');
    await signOutOfPhone();
  } catch (failure) {
    invalidateTokens();
    logAuthModuleLogOutEvent(codeOrNameOf(failure));
    log.error(`Error logging out user: ${failureAsJson(failure)}`);
    if (await isStillSignedIn()) {
      await noteStaying();
      // Otherwise somebody waits, and tells of it.
      if (isTakenForSignedIn()) LogoutListener.notifyLogOutFailure(failure);
      throw failure;
    }
  }
  return { forgotten: forgetAccount() };
});

/** Rejects with `SlowLogOutError` at the limit, and the sign-out goes on. */
async function waitForLeaving(limitMs: number): Promise<void> {
  const { forgotten } = await withTimeLimit(
    leaveAccount(),
    limitMs,
    () => new SlowLogOutError('The sign-out goes on.'),
  );
  await forgotten;
}

export async function logOut(): Promise<void> {
  log.info('Trying to logout user');
  const featureStage = getState().common?.authentication.featureStage;
  LogoutListener.notifyLogOut();
  dispatch(commonAuthSetIsLoggingOut());
  dispatch(commonAuthSetFeatureStage('Public'));

  try {
    await waitForLeaving(WAITING_LIMIT_MS);
  } catch (failure) {
    dispatch(commonAuthSetLoggedIn());
    if (featureStage !== undefined) dispatch(commonAuthSetFeatureStage(featureStage));
    LogoutListener.notifyLogOutFailure(failure);
    throw failure;
  }
}

/**
 * For each start: finishes a sign-out that a kill has cut short, without a page of its own. Whether
 * it has done so.
 */
export const finishLogOut = oneAtATime(async (): Promise<boolean> => {
  if (!(await isOwnerLeaving())) return false;

  log.info('Finishing the sign-out of an earlier run');
  try {
    await ((await isStillSignedIn()) ? waitForLeaving(WAITING_LIMIT_AT_START_MS) : forgetAccount());
    return true;
  } catch (failure) {
    LogoutListener.notifyLogOutFailure(failure);
    return false;
  }
});
