import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from './reporting';

/** Epoch milliseconds. It outlasts the sign-out that lets the band go, and a kill amid it. */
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

/** Until the returned function is called, what can't be sent is kept on the phone: the band is let go. */
export async function keepWhatBandWouldLose(): Promise<() => Promise<void>> {
  removals += 1;
  await noteRemoval();
  return async () => {
    removals -= 1;
    await noteRemoval();
  };
}

/**
 * Whether the band will bring again what can't be sent now, and was read at that time. One that was
 * let go meanwhile won't, even if it's paired anew by now: it had to be reset for that.
 */
export async function isBandStaying(serialNumber: string, readAt: number): Promise<boolean> {
  if (removals > 0 || readAt <= (await readLastRemoval())) return false;
  if (!(await getStoredAccessory())) return false;
  const information = await getStoredAccessoryDeviceInformation();
  return !information || information.serialNumber === serialNumber;
}
