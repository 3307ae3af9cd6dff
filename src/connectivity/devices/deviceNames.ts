import {
  mapDeviceType,
  OrvelBandDeviceType,
  OrvelDevice3Type,
  OrvelDeviceName,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';
import { appLocalization } from '#ui/strings';

/** The bedside device's name. Those of the bands are in `OrvelDeviceName`. */
export const OrvelDevice3 = 'orvel_device_3';
/** The choice to use the application without a device. */
export const AppOnly = 'app_only';

export type DeviceName = OrvelDeviceName | typeof OrvelDevice3;

export function mapDeviceTypeWithDevice3Support(deviceType?: string | null): DeviceName {
  return deviceType === OrvelDevice3Type ? OrvelDevice3 : mapDeviceType(deviceType);
}

/** The device type id for a name. Unknown names count as the band without a screen. */
export function mapDeviceNameToDeviceNamespace(name: DeviceName | typeof AppOnly): string {
  if (name === OrvelDeviceName.qzv) return OrvelVistelDeviceType;
  return name === OrvelDevice3 ? OrvelDevice3Type : OrvelBandDeviceType;
}

/** The parameter for texts with a device's full name, such as "Orvel Band". */
export function getTwoWordDeviceNameSubstitution(name: DeviceName) {
  const model = name === OrvelDevice3 ? '3' : name;
  return { two_word_device_name: appLocalization.getString(`two_word_device_name_${model}`) };
}

/**
 * The parameter for texts with a device's short name, such as "Band". The bedside device has none.
 */
export function getSingleWordDeviceNameSubstitution(name: DeviceName) {
  const model = name === OrvelDevice3 ? OrvelDeviceName.unknown : name;
  return { single_word_device_name: appLocalization.getString(`single_word_device_name_${model}`) };
}
