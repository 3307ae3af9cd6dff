import { Log } from '#platform/utilities';

/** The device type id of the band without a screen. */
export const OrvelBandDeviceType = 'C5VJ8R3NZ6HGDE';
/** Of the band with a screen. */
export const OrvelVistelDeviceType = 'B7QK4M2XW9TPLN';
/** Of the bedside device. */
export const OrvelSolvyDeviceType = 'D9WT2L7PXK4MQS';
/** The bedside device again, as onboarding calls it. */
export const OrvelDevice3Type = 'D9WT2L7PXK4MQS';

/** The bands' models: "rossel" has no screen, "qzv" has one. */
export const OrvelDeviceName = { rossel: 'rossel', qzv: 'qzv', unknown: 'unknown' } as const;
export type OrvelDeviceName = keyof typeof OrvelDeviceName;

export function isBandDeviceType(deviceType: string): boolean {
  return deviceType === OrvelBandDeviceType || deviceType === OrvelVistelDeviceType;
}

/** Knows bands only. While the type isn't known yet, it takes the band without a screen. */
export function mapDeviceType(deviceType?: string | null): OrvelDeviceName {
  if (!deviceType || deviceType === OrvelBandDeviceType) return OrvelDeviceName.rossel;
  if (deviceType === OrvelVistelDeviceType) return OrvelDeviceName.qzv;

  Log.error('DeviceType', `Unknown device type: ${deviceType}`);
  return OrvelDeviceName.unknown;
}
