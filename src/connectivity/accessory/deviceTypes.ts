import { Log } from '#platform/utilities';

/** The device type id of the band without a screen. */
export const OrvelBandDeviceType = 'C5VJ8R3NZ6HGDE';
/** The device type id of the band with a screen. */
export const OrvelVistelDeviceType = 'B7QK4M2XW9TPLN';
/** The device type id of the bedside device. */
export const OrvelSolvyDeviceType = 'D9WT2L7PXK4MQS';
/** The device type id of the bedside device again, under onboarding's name. */
export const OrvelDevice3Type = 'D9WT2L7PXK4MQS';

/** The bands' models: "rossel" has no screen, "qzv" has one. */
export const OrvelDeviceName = { rossel: 'rossel', qzv: 'qzv', unknown: 'unknown' } as const;
export type OrvelDeviceName = keyof typeof OrvelDeviceName;

export function isBandDeviceType(deviceType: string): boolean {
  return deviceType === OrvelBandDeviceType || deviceType === OrvelVistelDeviceType;
}

/** Finds the band's model. While the type isn't known yet, it's the band without a screen. */
export function mapDeviceType(deviceType?: string | null): OrvelDeviceName {
  if (!deviceType || deviceType === OrvelBandDeviceType) return OrvelDeviceName.rossel;
  if (deviceType === OrvelVistelDeviceType) return OrvelDeviceName.qzv;

  Log.error('DeviceType', `Unknown device type: ${deviceType}`);
  return OrvelDeviceName.unknown;
}
