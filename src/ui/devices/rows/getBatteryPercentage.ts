import type { DeviceInformation } from '#connectivity/accessory';

/** A whole number. A level or a scale of 0 means that the band hasn't told it. */
export function getBatteryPercentage(band?: DeviceInformation | null): number | undefined {
  if (!band?.batteryLevel || !band.batteryScale) return undefined;
  return Math.round((100 * band.batteryLevel) / band.batteryScale);
}
