import {
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  OrvelBandDeviceType,
  unpairStoredAccessory,
} from '#connectivity/accessory';
import { emitDeviceRemovedEvent } from '#connectivity/devices';

/** Unpairs the phone's band, and tells everything that lists devices. This needs no network. */
export async function forgetBand(): Promise<void> {
  // An unreadable record is removed too.
  const band = await getStoredAccessory().catch(() => null);
  const information = await getStoredAccessoryDeviceInformation();
  try {
    await unpairStoredAccessory();
  } finally {
    const { deviceType = OrvelBandDeviceType, serialNumber = '' } = information ?? {};
    emitDeviceRemovedEvent(deviceType, serialNumber, band);
  }
}
