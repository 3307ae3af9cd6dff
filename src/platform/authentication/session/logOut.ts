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

/** How long to wait for a sign-out. Its page has no way back. */
const WAITING_LIMIT_MS = 30 * ONE_SECOND_MS;
/** How long to wait for a sign-out at the start, when nothing else shows. */
const WAITING_LIMIT_AT_START_MS = 8 * ONE_SECOND_MS;
const LAST_ROUNDS_LIMIT_MS = 3 * ONE_SECOND_MS;

/** The sign-out took too long to wait for it. It still continues to its end, even after a kill. */
export const SlowLogOutError = createCustomError('SlowLogOutError');

const BandDeregistrationMissingError = createCustomError('BandDeregistrationMissingError');

let deregisterBand: (() => Promise<unknown>) | undefined;

/**
 * Installs the function that removes the stored band from account and phone. This has to happen at
 * the start. Until then, `logOut` rejects.
 */
export function installBandDeregistration(deregisterDevice: () => Promise<unknown>): void {
  deregisterBand = deregisterDevice;
}

/**
 * Whether the account is still signed in. If that is unknown the answer is yes, so that none of its
 * data is lost.
 */
async function isStillSignedIn(): Promise<boolean> {
  try {
    return await executeWithTimeout(isLoggedIn);
  } catch (failure) {
    log.error(`Can't tell whether the account has signed out: ${failureAsJson(failure)}`);
    return true;
  }
}

/** Sends waiting data. The rest stays on this phone, to which its owner may never return. */
async function sendWhatWaits(): Promise<void> {
  if (await isKnownToBeOffline()) return;
  try {
    await timeout(LogoutListener.runLastRounds(), LAST_ROUNDS_LIMIT_MS);
  } catch {
    log.warn('The sign-out goes on, though something may still wait for its service.');
  }
}

/**
 * Signs out of the phone, and checks the result: the phone's answer can be lost, or the sign-out
 * may have worked in spite of an error.
 */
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

/** The whole sign-out, without a time limit. If it rejects, the account is still signed in. */
const leaveAccount = oneAtATime(async () => {
  await noteLeaving();
  try {
    if (!deregisterBand) {
      throw new BandDeregistrationMissingError('Signing out would leave the band on the account.');
    }
    // Waiting data is sent first, because a workout may need the band's serial number.
    await sendWhatWaits();
    await deregisterBand();
    // If another account has signed in meanwhile, it stays.
    if (!(await isOwnerLeaving())) throw new PersonChangedError('Somebody else has signed in.');
    await signOutOfPhone();
  } catch (failure) {
    invalidateTokens();
    logAuthModuleLogOutEvent(codeOrNameOf(failure));
    log.error(`Error logging out user: ${failureAsJson(failure)}`);
    if (await isStillSignedIn()) {
      await noteStaying();
      // If somebody still waits for the sign-out, they report the failure themselves.
      if (isTakenForSignedIn()) LogoutListener.notifyLogOutFailure(failure);
      throw failure;
    }
  }
  return { forgotten: forgetAccount() };
});

/**
 * Waits for the sign-out. Rejects with `SlowLogOutError` at the limit, while the sign-out
 * continues.
 */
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
 * Finishes a sign-out that a kill has interrupted, without a page. Call it at each start. Answers
 * whether there was one.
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
