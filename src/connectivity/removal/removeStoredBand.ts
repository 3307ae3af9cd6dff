import {
  addAccessoryStorageObserver,
  deregisterDevice,
  getStoredAccessory,
} from '#connectivity/accessory';
import { describeError, RivuzePersistentStorage } from '#platform/utilities';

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

function fail(error: unknown): never {
  throw error;
}

async function takeOffAccount(wasCutShort: boolean): Promise<void> {
  await note('begun');
  try {
    await deregisterDevice();
  } catch (error) {
    // After a kill nobody knows whether the account has let go already: a later start tries again.
    if (!wasCutShort) await note(null);
    throw error;
  }
  await note(OFF_ACCOUNT);
}

/** Takes the phone's band, if there is one, off the account, and then off the phone. */
export async function removeStoredBand(onLeftover: (error: unknown) => void = fail): Promise<void> {
  if (!(await getStoredAccessory())) return;

  const progress = await readProgress();
  // First, as it needs the network: if it fails, nothing has changed.
  if (progress !== OFF_ACCOUNT) await takeOffAccount(progress !== null);
  try {
    await forgetBand().catch(onLeftover);
  } finally {
    await note(null);
  }
}

/** Its hooks clear the phone once more: only the account's part can keep somebody signed in. */
export async function removeStoredBandForSignOut(): Promise<void> {
  await removeStoredBand((error) =>
    log.error(`The phone has not let go of the band: ${describeError(error)}`),
  );
}

/** For each start: a band that is off the account would stand as connected, and never sync. */
export async function finishBandRemoval(): Promise<void> {
  // It wasn't about a band that is paired from now on.
  addAccessoryStorageObserver({
    onAccessoryStored: () => void note(null),
    onAccessoryRemoved() {},
  });

  const progress = await readProgress();
  if (progress === null) return;

  try {
    log.info(`Finishing a removal that was cut short: ${progress}`);
    await (progress === OFF_ACCOUNT ? forgetBand() : removeStoredBand());
    await note(null);
  } catch (error) {
    log.error(`A removal that was cut short was not finished: ${describeError(error)}`);
  }
}
