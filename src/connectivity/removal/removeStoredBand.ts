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

/** Only a kill leaves it behind, until a removal succeeds or a band is paired. */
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
    // After a kill nobody knows whether the account has let go already: it's tried again.
    if (!wasCutShort) await note(null);
    throw error;
  }
  await note(OFF_ACCOUNT);
}

/** Resolves to what the phone alone has failed to do, if anything. */
async function remove(): Promise<{ leftover: unknown } | undefined> {
  const band = await getStoredAccessory();
  if (!band) return undefined;

  const progress = await readProgress();
  if (progress !== OFF_ACCOUNT) {
    // Without a network the account keeps the band, and nobody has to wait to hear of it.
    if (!(await isKnownToBeOffline())) await syncBeforeRemoval();
    // That may take a minute.
    if (!(await isStoredAccessory(band, 'BandRemoval'))) return undefined;
    // Before the phone's part, as it needs the network: if it fails, nothing has changed.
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

/** Who asks again while a slow removal goes on waits for the same one. */
function removeOnce() {
  underWay ??= removeWithoutLoss().finally(() => (underWay = undefined));
  return underWay;
}

/** Takes the phone's band, if there is one, off the account, and then off the phone. */
export async function removeStoredBand(): Promise<void> {
  const failure = await removeOnce();
  if (failure) throw failure.leftover;
}

/** Its hooks clear the phone once more: only the account's part can keep somebody signed in. */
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

/** For each start: a band that is off the account would stand as connected, and never sync. */
export async function finishBandRemoval(): Promise<void> {
  // It wasn't about a band that is paired from now on.
  addAccessoryStorageObserver({
    onAccessoryStored: () => void note(null),
    onAccessoryRemoved() {},
  });

  if ((await readProgress()) === OFF_ACCOUNT) await finish(forgetBand);
}

/** For a phone that is online: nobody knows whether the account has let go of the band. */
export async function takeUpBandRemoval(): Promise<void> {
  if ((await readProgress()) !== null) await finish(removeStoredBand);
}
