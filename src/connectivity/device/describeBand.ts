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

/** Identifies the band. If its type isn't known yet, it counts as the one without a screen. */
export function getDeviceIdentifier({ deviceInformation }: KnownOfBand): DeviceIdentifier {
  return {
    namespace: deviceInformation?.deviceType ?? OrvelBandDeviceType,
    identifier: deviceInformation?.serialNumber ?? '',
  };
}
