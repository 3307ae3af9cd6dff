// The band's records. Their schemas also serve whoever reads a stored copy back.

import * as v from 'valibot';

import { ifReadable } from '../ifReadable';

/** A band. Two records mean the same band when their identifiers are equal. */
export const AccessorySchema = v.object({
  identifier: v.string(),
  /** As the band advertises it. */
  name: ifReadable(v.string()),
  /** Such as "GATT". */
  transport: v.string(),
});
export type Accessory = v.InferOutput<typeof AccessorySchema>;

export const DeviceInformationSchema = v.object({
  name: v.string(),
  serialNumber: v.string(),
  /** The model's device type id: see `DeviceIdentifier`. */
  deviceType: v.string(),
  batteryLevel: v.number(),
  /** The level of a full battery. */
  batteryScale: v.number(),
  batteryStatus: v.fallback(v.picklist(['UNKNOWN', 'CHARGING', 'DISCHARGING', 'FULL']), 'UNKNOWN'),
  /** "ACTIVE" while the band is worn. */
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
  /** The band was taken off the account, on another phone say: it doesn't sync until it's paired anew. */
  needsSetup: boolean;
  /** Only developers are shown it. */
  needsAssistantOverride: boolean;
}

export interface SupportedFirmwareVersions {
  minimumVersion: number;
  maximumVersion: number;
}

export type AccessoryStatus = 'Connected' | 'Connecting' | 'Disconnected';

export type UnhealthyReason = 'KeysMissing' | 'BondLost' | 'LinkLost' | 'ConnectionKeepsFailing';

/** "Disconnected" tells nothing about the session's health. */
export type AccessorySessionStatus =
  | 'ConnectedAndHealthy'
  | 'Disconnected'
  | 'AttentionRequired'
  | UnhealthyReason;
