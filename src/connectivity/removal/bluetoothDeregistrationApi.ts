import {
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  isBandDeviceType,
  type DeviceInformation,
} from '#connectivity/accessory';
import type { DeviceIdentifier } from '#connectivity/devices';
import { describeError, getErrorCode } from '#platform/utilities';

import { registerDeregistrationApi, type DeregistrationApi } from './deregistrationProvider';
import { deregistrationError, DeviceApiError } from './DeviceApiError';
import { removeStoredBand } from './removeStoredBand';

/** Whether the stored band is meant. Without a serial number, it's any band of that model. */
function isMeant({ namespace, identifier }: DeviceIdentifier, stored: DeviceInformation | null) {
  if (!stored) return identifier === '';
  return stored.deviceType === namespace && [stored.serialNumber, ''].includes(identifier);
}

async function removeBand(device: DeviceIdentifier) {
  const band = await getStoredAccessory();
  // An interrupted removal may have been finished at the start.
  if (!band) return;

  if (!isMeant(device, await getStoredAccessoryDeviceInformation())) {
    // Onboarding calls this without a serial number to make room for a new band, whether or not
    // there is an old one.
    if (device.identifier === '') return;
    throw deregistrationError('This band is not the one that is paired with the phone.');
  }

  await removeStoredBand();
}

const bluetoothDeregistrationApi: DeregistrationApi = {
  canHandle: ({ namespace }) => isBandDeviceType(namespace),

  deregisterDevice: (device) =>
    removeBand(device).catch((error: unknown) => {
      if (error instanceof DeviceApiError) throw error;
      const kind = getErrorCode(error) === 'NETWORK_ERROR' ? 'Network' : 'Other';
      throw deregistrationError(describeError(error), kind);
    }),
};

export function registerBluetoothDeregistrationApiProvider(): void {
  registerDeregistrationApi(bluetoothDeregistrationApi);
}
