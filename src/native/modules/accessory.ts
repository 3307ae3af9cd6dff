// Records about the band. Their schemas are also used to read stored copies.

import * as v from 'valibot';

import { ifReadable } from '../ifReadable';

/** A band. Two records mean the same band when their identifiers are equal. */
export const AccessorySchema = v.object({
  identifier: v.string(),
  /** The name that the band advertises. */
  name: ifReadable(v.string()),
  /** The type of connection, such as "GATT". */
  transport: v.string(),
});
export type Accessory = v.InferOutput<typeof AccessorySchema>;

export const DeviceInformationSchema = v.object({
  name: v.string(),
  serialNumber: v.string(),
  /** The model's device type id: see `DeviceIdentifier`. */
  deviceType: v.string(),
  batteryLevel: v.number(),
  /** The value of `batteryLevel` for a full battery. */
  batteryScale: v.number(),
  batteryStatus: v.fallback(v.picklist(['UNKNOWN', 'CHARGING', 'DISCHARGING', 'FULL']), 'UNKNOWN'),
  /** Whether the band is worn. It's "ACTIVE" then. */
  devicePresence: v.string(),
});
export type DeviceInformation = v.InferOutput<typeof DeviceInformationSchema>;
export type BatteryStatus = DeviceInformation['batteryStatus'];

export const FirmwareInformationSchema = v.object({
  version: v.number(),
  /** The version as people read it. */
  versionName: v.string(),
  name: ifReadable(v.string()),
  locale: ifReadable(v.string()),
});
export type FirmwareInformation = v.InferOutput<typeof FirmwareInformationSchema>;

export interface DeviceConfiguration {
  /**
   * Whether the band was removed from the account, for example on another phone. It doesn't sync
   * until it's paired again.
   */
  needsSetup: boolean;
  /** Only developers' pages show this. */
  needsAssistantOverride: boolean;
}

export interface SupportedFirmwareVersions {
  minimumVersion: number;
  maximumVersion: number;
}

export type AccessoryStatus = 'Connected' | 'Connecting' | 'Disconnected';

export type UnhealthyReason = 'KeysMissing' | 'BondLost' | 'LinkLost' | 'ConnectionKeepsFailing';

/** The state of the band's session. "Disconnected" says nothing about its health. */
export type AccessorySessionStatus =
  | 'ConnectedAndHealthy'
  | 'Disconnected'
  | 'AttentionRequired'
  | UnhealthyReason;
