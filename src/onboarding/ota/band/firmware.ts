import { Connectivity, type Accessory } from '#connectivity/accessory';
import type { SupportedFirmwareVersions } from '#native';
import { isFeatureUnlocked } from '#platform/configuration';
import { executeWithTimeout } from '#platform/utilities';

import { optionalOta } from '../features';
import { isInsideWindow } from '../machine/otaRules';
import { log, logFailure } from '../telemetry';
import { getOtaDeviceInformation } from './getOtaDeviceInformation';

export type Verdict =
  | { type: 'allowed'; version: number }
  | { type: 'notAllowed'; version: number; window: SupportedFirmwareVersions }
  /** The band hasn't reported its model. Its version then counts as not supported. */
  | { type: 'untold'; version?: undefined };

export async function readFirmwareVersion(band: Accessory): Promise<number> {
  log.info('Asking Connectivity for current fm version');
  const firmware = await executeWithTimeout(() => Connectivity.getFirmwareInformation(band));
  log.info(`current firmware on device: ${JSON.stringify(firmware)}`);
  return firmware.version;
}

/** Compares the band's firmware with the supported versions of its model. */
export async function checkFirmware(band: Accessory): Promise<Verdict> {
  const device = await getOtaDeviceInformation(band);
  if (!device) {
    log.warn('No device information found, so returning that version is not allowed');
    return { type: 'untold' };
  }

  log.info('Asking Connectivity for supported fm version');
  const window = await executeWithTimeout(() =>
    Connectivity.getSupportedFirmwareVersions(device.deviceType),
  );
  log.info(`supported versions: ${JSON.stringify(window)}`);

  const version = await readFirmwareVersion(band);
  return isInsideWindow(version, window)
    ? { type: 'allowed', version }
    : { type: 'notAllowed', version, window };
}

/**
 * Whether a hop may finish in the background. Only the last one may, and if that can't be found
 * out, it may not.
 */
export async function isHopOptional(
  band: Accessory,
  window: SupportedFirmwareVersions,
): Promise<boolean> {
  try {
    const image = await executeWithTimeout(() =>
      Connectivity.checkForAvailableDeviceFirmwareUpdate(band),
    );
    if (!image || !isInsideWindow(image.version, window)) return false;
    return await isFeatureUnlocked(optionalOta);
  } catch (error) {
    logFailure('Asking whether the update may wait')(error);
    return false;
  }
}
