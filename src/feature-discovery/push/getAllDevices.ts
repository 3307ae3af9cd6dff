import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { deviceInformationStore, type DeviceIdentifier } from '#connectivity/devices';

/** The account's devices, and then the phone's stored band, even if it's one of them. */
export async function getAllDevices(): Promise<DeviceIdentifier[]> {
  const [devices, band] = await Promise.all([
    deviceInformationStore.getDevices(),
    getStoredAccessoryDeviceInformation(),
  ]);
  return band ? [...devices, { namespace: band.deviceType, identifier: '' }] : devices;
}
