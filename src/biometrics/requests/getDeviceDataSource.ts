/*
 * Turns the stored band into the data source of a session. The serial number becomes the
 * identifier, and the software metadata describes the application and the phone's system, not the
 * band.
 */
import {
  getStoredAccessoryDeviceInformation,
  OrvelBandDeviceType,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';
import { getPlatformName } from '#native';
import { DataSourceType } from '#platform/health-data';
import { BuildInfo } from '#platform/utilities';

import type { SessionDataSource } from './sessions/inputs';

/**
 * This map also decides which devices count at all: a type without an entry gives no source.
 */
const SOURCE_TYPES = new Map<string, DataSourceType>([
  [OrvelBandDeviceType, DataSourceType.Rossel],
  [OrvelVistelDeviceType, DataSourceType.Kolvar],
]);

/** The stored band, as the origin of a session. Null without one, or for any other device. */
export async function getDeviceDataSource(): Promise<SessionDataSource | null> {
  const device = await getStoredAccessoryDeviceInformation();
  // An empty serial number is treated like a missing device.
  if (!device?.serialNumber) return null;

  const type = SOURCE_TYPES.get(device.deviceType);
  if (!type) return null;

  return {
    type,
    identifier: device.serialNumber,
    softwareMetadata: {
      version: `${BuildInfo.getAppBuildType()} ${BuildInfo.getApplicationVersion()}`,
      platform: getPlatformName(),
      platformVersion: BuildInfo.getOSVersion(),
    },
  };
}
