import type { FirmwareInformation } from '#native';

/** The first firmware version that accepts a capture schedule. */
export const SCHEDULE_FIRMWARE_VERSION = 110;

/**
 * Whether the firmware is new enough. Unknown versions pass, because the band itself refuses what
 * it can't do.
 */
export function isValidFirmware(
  requiredVersion: number,
  firmware: FirmwareInformation | null | undefined,
): boolean {
  return !firmware || firmware.version >= requiredVersion;
}
