import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';

let removals = 0;

/** Until the returned function is called, what can't be sent is kept on the phone: the band is let go. */
export function keepWhatBandWouldLose(): () => void {
  removals += 1;
  return () => {
    removals -= 1;
  };
}

/** Whether the band will bring again what can't be sent now. One that was let go meanwhile won't. */
export async function isBandStaying(serialNumber: string): Promise<boolean> {
  if (removals > 0 || !(await getStoredAccessory())) return false;
  const information = await getStoredAccessoryDeviceInformation();
  return !information || information.serialNumber === serialNumber;
}
