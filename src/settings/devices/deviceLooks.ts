/*
 * Gives a device its name, its picture and its small icon, all from one table. A namespace is
 * first mapped to a key of that table, so the three agree with each other.
 */
import {
  mapDeviceTypeWithDevice3Support,
  type DeviceIdentifier,
  type DeviceName,
} from '#connectivity/devices';
import type { DeviceIconProps } from '#ui/devices';
import {
  BedsideDeviceSettings,
  IcoBedsideDevice,
  IcoQzvBrand,
  IcoRosselBrand,
  QzvSettings,
  RosselSettings,
  type Picture,
} from '#ui/icons';

import { getString } from './strings';

/**
 * Both device names and mapped namespaces index this table, so each needs an entry. A device of an
 * unknown type gets a general name, but the same pictures as 'rossel'.
 */
const LOOKS = {
  rossel: { name: 'orvel_band_device_name', picture: RosselSettings, icon: IcoRosselBrand },
  qzv: { name: 'orvel_vistel_device_name', picture: QzvSettings, icon: IcoQzvBrand },
  orvel_device_3: {
    name: 'orvel_solvy_device_name',
    picture: BedsideDeviceSettings,
    icon: IcoBedsideDevice,
  },
  unknown: { name: 'default_device_name', picture: RosselSettings, icon: IcoRosselBrand },
} as const;

/**
 * A missing namespace skips the mapping and goes straight to the 'unknown' entry.
 */
function lookOf({ namespace }: DeviceIdentifier) {
  return LOOKS[namespace ? mapDeviceTypeWithDevice3Support(namespace) : 'unknown'];
}

export function getDeviceName(device: DeviceIdentifier): string {
  return getString(lookOf(device).name);
}

/**
 * Returns the bare picture, unlike the functions below, which wrap it as an icon prop.
 */
export function mapDeviceNameToIcon(name: DeviceName): Picture {
  return LOOKS[name].picture;
}

/** The device's picture for a card. */
export function getDeviceStatusIcons(device: DeviceIdentifier): DeviceIconProps['icon'] {
  return { type: 'svg', icon: lookOf(device).picture };
}

/** The device's icon, for places that are too small for the picture. */
export function getSmallDeviceIcon(device: DeviceIdentifier): DeviceIconProps['icon'] {
  return { type: 'svg', icon: lookOf(device).icon };
}
