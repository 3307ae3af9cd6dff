/*
 * Describes a data source by the stored band's serial number or, failing that, the phone's, while
 * the software details come from the application and the phone in either case.
 */
import type { SessionDataSource } from '#biometrics/requests';
import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { getPlatformName } from '#native';
import { DataSourceType } from '#platform/health-data';
import { BuildInfo } from '#platform/utilities';

/** An origin for what needs one even without a band: then it is the phone. */
export async function getFallbackRosselDataSource(): Promise<SessionDataSource> {
  const band = await getStoredAccessoryDeviceInformation();
  // The choice uses `||`, so an empty serial number is passed over just like a missing one.
  return {
    type: DataSourceType.Rossel,
    identifier: band?.serialNumber || BuildInfo.getDeviceSerialNumber() || 'Unknown',
    softwareMetadata: {
      version: `${BuildInfo.getAppBuildType()} ${BuildInfo.getApplicationVersion()}`,
      platform: getPlatformName(),
      platformVersion: BuildInfo.getOSVersion(),
    },
  };
}
