import type { DeviceInformation } from '#connectivity/accessory';
import type { SupportedFirmwareVersions } from '#native';

import type { OtaState } from './otaTransitions';

/** A band with less charge than this can only be updated on its charger. */
const LEAST_CHARGE = 0.3;

/** The times when each state was last entered, in epoch milliseconds. */
export type EntryTimes = Partial<Record<OtaState, number>>;

export function isBatteryGood(band: DeviceInformation): boolean {
  if (band.batteryStatus === 'CHARGING' || band.batteryStatus === 'FULL') return true;
  return band.batteryScale > 0 && band.batteryLevel / band.batteryScale >= LEAST_CHARGE;
}

export function isInsideWindow(version: number, window: SupportedFirmwareVersions): boolean {
  return window.minimumVersion <= version && version <= window.maximumVersion;
}

/** The time limit that the present hop has exceeded, if any. Charging doesn't count. */
export function findExceededLimit(
  { otaUnknown, otaRequired }: EntryTimes,
  limits: { maxSingleHopWaitingMillis: number; maxUnknownWaitingMillis: number },
  now: number,
): number | undefined {
  if (otaUnknown === undefined) return undefined;

  const [since, limit] =
    otaRequired !== undefined && otaRequired >= otaUnknown
      ? [otaRequired, limits.maxSingleHopWaitingMillis - limits.maxUnknownWaitingMillis]
      : [otaUnknown, limits.maxSingleHopWaitingMillis];
  return now - since >= limit ? limit : undefined;
}
