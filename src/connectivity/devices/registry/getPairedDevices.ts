import { getStoredAccessoryDeviceInformation, isBandDeviceType } from '#connectivity/accessory';
import type { DeviceRecord } from '#native';

import { deviceInformationStore } from './deviceInformationStore';

/** The account's devices. If they include no band, the phone's stored band is added. */
export async function getPairedDevices(): Promise<DeviceRecord[]> {
  const devices = await deviceInformationStore.getDevices();
  if (devices.some(({ namespace }) => isBandDeviceType(namespace))) return devices;

  const band = await getStoredAccessoryDeviceInformation();
  if (!band) return devices;
  return [
    ...devices,
    { namespace: band.deviceType, identifier: band.serialNumber, capabilities: [] },
  ];
}
