import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from './reporting';

/**
 * When the last removal of a band began, in epoch milliseconds. It's stored, as it must survive the
 * sign-out that removes the band, and a kill during it.
 */
const LAST_REMOVAL_KEY = 'bandLetGoAt';

let removals = 0;
let lastRemovalAt = 0;

async function noteRemoval(): Promise<void> {
  lastRemovalAt = Date.now();
  await RivuzePersistentStorage.setItem(LAST_REMOVAL_KEY, String(lastRemovalAt)).catch(
    (error: unknown) => log.warn(`A kill would forget the removal: ${describeError(error)}`),
  );
}

async function readLastRemoval(): Promise<number> {
  const stored = await RivuzePersistentStorage.getItem(LAST_REMOVAL_KEY).catch(() => null);
  return Math.max(lastRemovalAt, Number(stored ?? 0));
}

/**
 * Call it before the band is removed. Until the returned function is called, data that can't be
 * sent are kept on the phone.
 */
export async function keepWhatBandWouldLose(): Promise<() => Promise<void>> {
  removals += 1;
  await noteRemoval();
  return async () => {
    removals -= 1;
    await noteRemoval();
  };
}

/**
 * Whether the band will send its data again. It won't if it was removed after they were read at the
 * given time. That is true even if it has been paired again, as it had to be reset for that.
 */
export async function isBandStaying(serialNumber: string, readAt: number): Promise<boolean> {
  if (removals > 0 || readAt <= (await readLastRemoval())) return false;
  if (!(await getStoredAccessory())) return false;
  const information = await getStoredAccessoryDeviceInformation();
  return !information || information.serialNumber === serialNumber;
}
