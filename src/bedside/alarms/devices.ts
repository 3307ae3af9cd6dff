import {
  deviceInformationStore,
  OrvelSolvyDeviceType,
  type DeviceRecord,
} from '#connectivity/devices';

/** Finds the account's first bedside device. */
export async function getAlarmEnabledDeviceIdentifiers(): Promise<DeviceRecord | null> {
  const devices = await deviceInformationStore.getDevices();
  return devices.find(({ namespace }) => namespace === OrvelSolvyDeviceType) ?? null;
}
