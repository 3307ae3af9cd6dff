import { deregisterDevice, getStoredAccessory } from '#connectivity/accessory';
import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { forgetBand } from './forgetBand';
import { log } from './log';

/** Only a kill leaves it behind. */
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

function fail(error: unknown): never {
  throw error;
}

/** Takes the phone's band, if there is one, off the account, and then off the phone. */
export async function removeStoredBand(onLeftover: (error: unknown) => void = fail): Promise<void> {
  if (!(await getStoredAccessory())) return;

  try {
    await note('begun');
    // First, as it needs the network: if it fails, nothing has changed.
    await deregisterDevice();
    await note(OFF_ACCOUNT);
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
  try {
    const progress = await RivuzePersistentStorage.getItem(KEY);
    if (progress === null) return;

    log.info(`Finishing a removal that was cut short: ${progress}`);
    await (progress === OFF_ACCOUNT ? forgetBand() : removeStoredBand());
    await note(null);
  } catch (error) {
    log.error(`A removal that was cut short was not finished: ${describeError(error)}`);
  }
}
