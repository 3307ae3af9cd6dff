import { getPlatformName } from '#native';
import { DataSourceType } from '#platform/health-data';
import { BuildInfo } from '#platform/utilities';

/** Describes this application as the source of the health records that it writes itself. */
export function getRivuzeDataSource() {
  return {
    type: DataSourceType.Rivuze,
    identifier: BuildInfo.getDeviceSerialNumber(),
    softwareMetadata: {
      version: `${BuildInfo.getAppBuildType()} ${BuildInfo.getApplicationVersion()}`,
      platform: getPlatformName(),
      platformVersion: BuildInfo.getOSVersion(),
    },
  };
}
