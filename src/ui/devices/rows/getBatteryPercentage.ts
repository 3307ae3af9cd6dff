import type { DeviceInformation } from '#connectivity/accessory';

/**
 * The band's battery level as a whole percentage. Undefined if the level or the scale is 0, because
 * the band hasn't reported it then.
 */
export function getBatteryPercentage(band?: DeviceInformation | null): number | undefined {
  if (!band?.batteryLevel || !band.batteryScale) return undefined;
  return Math.round((100 * band.batteryLevel) / band.batteryScale);
}
