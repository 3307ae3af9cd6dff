import type { DeviceRecord } from '#connectivity/devices';

/** The first bedside device of the account. */
export function getAlarmEnabledDeviceIdentifiers(): Promise<DeviceRecord | null> {
  // Not built yet.
  return Promise.resolve(null);
}

export function getSunsetLightSupportedDevice(): Promise<DeviceRecord | null> {
  // Not built yet.
  return Promise.resolve(null);
}
