import {
  deviceInformationStore,
  OrvelSolvyDeviceType,
  type DeviceRecord,
} from '#connectivity/devices';

/** The first bedside device of the account. */
export async function getAlarmEnabledDeviceIdentifiers(): Promise<DeviceRecord | null> {
  const devices = await deviceInformationStore.getDevices();
  return devices.find(({ namespace }) => namespace === OrvelSolvyDeviceType) ?? null;
}
