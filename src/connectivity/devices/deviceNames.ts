import {
  mapDeviceType,
  OrvelBandDeviceType,
  OrvelDevice3Type,
  OrvelDeviceName,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';
import { appLocalization } from '#ui/strings';

/** The bedside device's name, beside the bands' of `OrvelDeviceName`. */
export const OrvelDevice3 = 'orvel_device_3';
/** The choice of no device at all. */
export const AppOnly = 'app_only';

export type DeviceName = OrvelDeviceName | typeof OrvelDevice3;

export function mapDeviceTypeWithDevice3Support(deviceType?: string | null): DeviceName {
  return deviceType === OrvelDevice3Type ? OrvelDevice3 : mapDeviceType(deviceType);
}

/** The device type id. Any name that is no other device's means the band without a screen. */
export function mapDeviceNameToDeviceNamespace(name: DeviceName | typeof AppOnly): string {
  if (name === OrvelDeviceName.qzv) return OrvelVistelDeviceType;
  return name === OrvelDevice3 ? OrvelDevice3Type : OrvelBandDeviceType;
}

/** The parameter for texts that name a device in full: "Orvel Band". */
export function getTwoWordDeviceNameSubstitution(name: DeviceName) {
  const model = name === OrvelDevice3 ? '3' : name;
  return { two_word_device_name: appLocalization.getString(`two_word_device_name_${model}`) };
}

/** For texts that name it in short: "Band". The bedside device has no short name of its own. */
export function getSingleWordDeviceNameSubstitution(name: DeviceName) {
  const model = name === OrvelDevice3 ? OrvelDeviceName.unknown : name;
  return { single_word_device_name: appLocalization.getString(`single_word_device_name_${model}`) };
}
