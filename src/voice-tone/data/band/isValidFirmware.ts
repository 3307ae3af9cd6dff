import type { FirmwareInformation } from '#native';

/** The first version that takes a capture schedule. */
export const SCHEDULE_FIRMWARE_VERSION = 110;

/** Unknown firmware passes: the band refuses by itself what it can't do. */
export function isValidFirmware(
  requiredVersion: number,
  firmware: FirmwareInformation | null | undefined,
): boolean {
  return !firmware || firmware.version >= requiredVersion;
}
