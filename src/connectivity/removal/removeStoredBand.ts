import {
  addAccessoryStorageObserver,
  deregisterDevice,
  getStoredAccessory,
  isStoredAccessory,
} from '#connectivity/accessory';
import { syncBeforeRemoval } from '#connectivity/sync';
import { describeError, isKnownToBeOffline, RivuzePersistentStorage } from '#platform/utilities';

import { forgetBand } from './forgetBand';
import { log } from './log';

/**
 * Where the progress of a removal is stored. It only remains after a kill, until a removal succeeds
 * or a band is paired.
 */
const KEY = 'BandRemovalUnderWay';
const OFF_ACCOUNT = 'offAccount';

async function note(progress: 'begun' | typeof OFF_ACCOUNT | null): Promise<void> {
  try {
    if (progress) await RivuzePersistentStorage.setItem(KEY, progress);
    else await RivuzePersistentStorage.removeItem(KEY);
  } catch (error) {
    log.error(`Can't note how far the removal is: ${describeError(error)}`);
  }
}

async function readProgress(): Promise<string | null> {
  try {
    return await RivuzePersistentStorage.getItem(KEY);
  } catch (error) {
    log.error(`Can't tell how far a removal was: ${describeError(error)}`);
    return null;
  }
}

async function takeOffAccount(wasCutShort: boolean): Promise<void> {
  await note('begun');
  try {
    await deregisterDevice();
  } catch (error) {
    // After a kill, nobody knows whether the account still has the band, so the note stays and the
    // removal is tried again.
    if (!wasCutShort) await note(null);
    throw error;
  }
  await note(OFF_ACCOUNT);
}

/** Removes the band. Resolves to the error if only the phone's part has failed. */
async function remove(): Promise<{ leftover: unknown } | undefined> {
  const band = await getStoredAccessory();
  if (!band) return undefined;

  const progress = await readProgress();
  if (progress !== OFF_ACCOUNT) {
    // Without a network, the account keeps the band, so there's no need to wait for a sync.
    if (!(await isKnownToBeOffline())) await syncBeforeRemoval();
    // The sync may take a minute, in which the band may have changed.
    if (!(await isStoredAccessory(band, 'BandRemoval'))) return undefined;
    // The account comes first, as it needs the network. If it fails, nothing has changed.
    await takeOffAccount(progress !== null);
  }
  try {
    await forgetBand();
    return undefined;
  } catch (leftover) {
    return { leftover };
  } finally {
    await note(null);
  }
}

async function removeWithoutLoss() {
  const { keepWhatBandWouldLose } = await import('#connectivity/band-data');
  const end = await keepWhatBandWouldLose();
  try {
    return await remove();
  } finally {
    await end();
  }
}

let underWay: ReturnType<typeof remove> | undefined;

/** Removes the band. If a removal is under way, all callers wait for the same one. */
function removeOnce() {
  underWay ??= removeWithoutLoss().finally(() => (underWay = undefined));
  return underWay;
}

/** Takes the phone's band, if there is one, off the account, and then off the phone. */
export async function removeStoredBand(): Promise<void> {
  const failure = await removeOnce();
  if (failure) throw failure.leftover;
}

/**
 * Removes the phone's band before a sign-out. A failure on the phone is only logged, as the
 * sign-out clears the phone again.
 */
export async function removeStoredBandForSignOut(): Promise<void> {
  const failure = await removeOnce();
  if (failure)
    log.error(`The phone has not let go of the band: ${describeError(failure.leftover)}`);
}

async function finish(removal: () => Promise<void>): Promise<void> {
  try {
    log.info('Finishing a removal that was cut short');
    await removal();
    await note(null);
  } catch (error) {
    log.error(`A removal that was cut short was not finished: ${describeError(error)}`);
  }
}

/**
 * Finishes a removal that was cut short. Call it at each start, as a band that is off the account
 * would seem connected, but never sync.
 */
export async function finishBandRemoval(): Promise<void> {
  // The removal wasn't about a band that is paired from now on.
  addAccessoryStorageObserver({
    onAccessoryStored: () => void note(null),
    onAccessoryRemoved() {},
  });

  if ((await readProgress()) === OFF_ACCOUNT) await finish(forgetBand);
}

/**
 * Repeats a removal that was cut short, as nobody knows whether the account still has the band.
 * This needs a network.
 */
export async function takeUpBandRemoval(): Promise<void> {
  if ((await readProgress()) !== null) await finish(removeStoredBand);
}
