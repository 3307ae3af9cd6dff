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
import { releasePhone, whileLeaving } from './phoneOwner';

/** The signing-out page has no way back, so no step may take for ever. */
const STEP_LIMIT_MS = 30 * ONE_SECOND_MS;

const BandDeregistrationMissingError = createCustomError('BandDeregistrationMissingError');

let deregisterBand: (() => Promise<unknown>) | undefined;

/** Hands in, at start, what takes the stored band off the account. Until then `logOut` refuses. */
export function installBandDeregistration(deregisterDevice: () => Promise<unknown>): void {
  deregisterBand = deregisterDevice;
}

async function leaveAccount(): Promise<void> {
  if (!deregisterBand) {
    throw new BandDeregistrationMissingError('Signing out would leave the band on the account.');
  }
  await executeWithTimeout(deregisterBand, STEP_LIMIT_MS);
  await whileLeaving(() => executeWithTimeout(() => NativeAuthentication.logOut(), STEP_LIMIT_MS));
}

export async function logOut(): Promise<void> {
  log.info('Trying to logout user');
  const featureStage = getState().common?.authentication.featureStage;
  LogoutListener.notifyLogOut();
  dispatch(commonAuthSetIsLoggingOut());
  dispatch(commonAuthSetFeatureStage('Public'));

  try {
    await leaveAccount();
  } catch (failure) {
    invalidateTokens();
    logAuthModuleLogOutEvent(codeOrNameOf(failure));
    log.error(`Error logging out user: ${failureAsJson(failure)}`);

    dispatch(commonAuthSetLoggedIn());
    if (featureStage !== undefined) dispatch(commonAuthSetFeatureStage(featureStage));
    LogoutListener.notifyLogOutFailure(failure);
    throw failure;
  }

  invalidateTokens();
  logAuthModuleLogOutEvent();
  announcePersonChange();
  await releasePhone();
}
