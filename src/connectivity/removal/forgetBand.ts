import {
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  OrvelBandDeviceType,
  unpairStoredAccessory,
} from '#connectivity/accessory';
import { emitDeviceRemovedEvent } from '#connectivity/devices';

/** Unpairs the phone's band, which needs no network, and tells all who list devices. */
export async function forgetBand(): Promise<void> {
  // A record that can't be read is removed all the same.
  const band = await getStoredAccessory().catch(() => null);
  const information = await getStoredAccessoryDeviceInformation();
  try {
    await unpairStoredAccessory();
  } finally {
    const { deviceType = OrvelBandDeviceType, serialNumber = '' } = information ?? {};
    emitDeviceRemovedEvent(deviceType, serialNumber, band);
  }
}
