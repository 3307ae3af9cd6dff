import {
  mapDeviceType,
  OrvelBandDeviceType,
  type DeviceInformation,
  type OrvelDeviceName,
} from '#connectivity/accessory';
import type { DeviceIdentifier } from '#connectivity/devices';

interface KnownOfBand {
  deviceInformation?: DeviceInformation | null;
}

export function getDevice({ deviceInformation }: KnownOfBand): OrvelDeviceName {
  return mapDeviceType(deviceInformation?.deviceType);
}

/** A band that hasn't said which one it is counts as the one without a screen. */
export function getDeviceIdentifier({ deviceInformation }: KnownOfBand): DeviceIdentifier {
  return {
    namespace: deviceInformation?.deviceType ?? OrvelBandDeviceType,
    identifier: deviceInformation?.serialNumber ?? '',
  };
}
