import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';

let removals = 0;
let lastRemovalAt = 0;

/** Until the returned function is called, what can't be sent is kept on the phone: the band is let go. */
export function keepWhatBandWouldLose(): () => void {
  removals += 1;
  return () => {
    removals -= 1;
    lastRemovalAt = Date.now();
  };
}

/**
 * Whether the band will bring again what can't be sent now, and was read at that time. One that was
 * let go meanwhile won't, even if it's paired anew by now: it had to be reset for that.
 */
export async function isBandStaying(serialNumber: string, readAt: number): Promise<boolean> {
  if (removals > 0 || readAt <= lastRemovalAt || !(await getStoredAccessory())) return false;
  const information = await getStoredAccessoryDeviceInformation();
  return !information || information.serialNumber === serialNumber;
}
