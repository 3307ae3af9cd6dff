import {
  Connectivity,
  isStoredAccessory,
  setStoredAccessoryDeviceInformation,
  setStoredAccessoryFirmwareInformation,
  type Accessory,
  type AccessoryStorageObserver,
  type DeviceInformation,
} from '#connectivity/accessory';
import { emitDeviceAddedEvent, initializeDeviceCapabilities } from '#connectivity/devices';
import { LiveFitnessDataCapabilities } from '#connectivity/live-fitness';
import { executeWithTimeout, retry } from '#platform/utilities';

import { logFailureOf, TAG } from './log';
import { checkSession } from './session/sessionStatus';

/** A new band that hasn't reported its information yet. */
let newBand: Accessory | undefined;

async function welcome(band: Accessory, { deviceType, serialNumber }: DeviceInformation) {
  // Without device information, the band's earlier session events were ignored, so the session is
  // checked now.
  await logFailureOf('checkSession', () => checkSession(band));
  emitDeviceAddedEvent(deviceType, serialNumber, band);
  await initializeDeviceCapabilities();
}

/**
 * Asks the band for its information, and stores it. This happens at each connection, as only this
 * shows a new firmware. A new band that didn't answer at first is announced then too.
 */
export async function getToKnowBand(band: Accessory): Promise<void> {
  const ask = () =>
    executeWithTimeout(() =>
      Promise.all([
        Connectivity.getDeviceInformation(band),
        Connectivity.getFirmwareInformation(band),
      ]),
    );
  // This is repeated, as the next connection may be days away.
  const [device, firmware] = await retry(ask);
  // The band may have been removed while it answered.
  if (!(await isStoredAccessory(band, TAG))) return;

  await Promise.all([
    setStoredAccessoryDeviceInformation(device),
    setStoredAccessoryFirmwareInformation(firmware),
  ]);
  if (newBand?.identifier !== band.identifier) return;

  newBand = undefined;
  await Promise.all([welcome(band, device), LiveFitnessDataCapabilities.refresh('SessionEvent')]);
}

export const newBandObserver: AccessoryStorageObserver = {
  onAccessoryStored(band) {
    newBand = band;
    void logFailureOf('getToKnowBand', () => getToKnowBand(band));
  },

  onAccessoryRemoved() {
    newBand = undefined;
  },
};
