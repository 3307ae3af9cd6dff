import {
  OrvelBandDeviceType,
  OrvelDeviceName,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
  type DeviceIdentifier,
} from '#connectivity/devices';

/** The band without a screen. */
export const RosselDeviceType = OrvelBandDeviceType;
/** The band with a screen. */
export const KolvarDeviceType = OrvelVistelDeviceType;
/** The bedside device. */
const NocturoDeviceType = OrvelSolvyDeviceType;

export const wearableDeviceNames = [OrvelDeviceName.rossel, OrvelDeviceName.qzv] as const;

/** What onboarding calls "orvel_device_3" is "nocturo" here, in storage and to the server. */
export type HomeDeviceName = (typeof wearableDeviceNames)[number] | 'nocturo';

const DEVICES: readonly [deviceType: string, name: HomeDeviceName][] = [
  [RosselDeviceType, OrvelDeviceName.rossel],
  [KolvarDeviceType, OrvelDeviceName.qzv],
  [NocturoDeviceType, 'nocturo'],
];

export const deviceTypeNameMap: ReadonlyMap<string, HomeDeviceName> = new Map(DEVICES);

export const deviceNameTypeMap: ReadonlyMap<string, string> = new Map(
  DEVICES.map(([deviceType, name]) => [name, deviceType]),
);

/** Stands for the band that a person chose not to pair. */
export const defaultPreferredDevice: DeviceIdentifier = {
  namespace: RosselDeviceType,
  identifier: '',
};

export function isWearableDeviceName(name: string): boolean {
  return wearableDeviceNames.some((wearable) => wearable === name);
}
