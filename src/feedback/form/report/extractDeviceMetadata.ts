import { Connectivity, type Accessory } from '#connectivity/accessory';
import { isAndroid, isIOS } from '#native';
import { DETDeviceType, DETDeviceTypeName } from '#platform/device-logs';
import { BuildInfo } from '#platform/utilities';

interface DeviceEntry {
  name: string;
  deviceSerialNumber: string;
  deviceType: string;
  versionName: string;
  version: string;
}

export interface DeviceMetadata {
  buildType: string;
  applicationVersion: string;
  deviceOS: 'iOS' | 'Android' | 'Unknown';
  deviceOSVersion: string;
  deviceModel: string;
  /** The phone, and then each connected band. */
  devices: DeviceEntry[];
}

function getDeviceOS(): DeviceMetadata['deviceOS'] {
  if (isIOS()) return 'iOS';
  return isAndroid() ? 'Android' : 'Unknown';
}

async function describeBand(band: Accessory): Promise<DeviceEntry> {
  const { versionName, version } = await Connectivity.getFirmwareInformation(band);
  const { name, serialNumber, deviceType } = await Connectivity.getDeviceInformation(band);
  return { name, deviceSerialNumber: serialNumber, deviceType, versionName, version: `${version}` };
}

/**
 * Collects data about the phone and the bands. Rejects when a band doesn't answer, as there are no
 * partial records.
 */
export async function extractDeviceMetadata(): Promise<DeviceMetadata> {
  const applicationVersion = BuildInfo.getApplicationVersion();
  const phone = {
    name: BuildInfo.getPackageName(),
    deviceSerialNumber: BuildInfo.getDeviceSerialNumber(),
    deviceType: DETDeviceType,
    versionName: DETDeviceTypeName,
    version: applicationVersion,
  };
  const bands = await Connectivity.getConnectedAccessories();

  return {
    buildType: BuildInfo.getAppBuildType(),
    applicationVersion,
    deviceOS: getDeviceOS(),
    deviceOSVersion: BuildInfo.getOSVersion(),
    deviceModel: BuildInfo.getDeviceModel(),
    devices: [phone, ...(await Promise.all(bands.map(describeBand)))],
  };
}
