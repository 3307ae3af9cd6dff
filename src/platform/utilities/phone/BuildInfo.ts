import { NativeBuildInfo } from '#native';

export const getAppBuildType = () => NativeBuildInfo.buildType;
export const getApplicationVersion = () => NativeBuildInfo.applicationVersion;

/** A developer's build. */
export const isDebugBuild = () => getAppBuildType() === 'debug';
/** A build for test users. */
export const isPreReleaseBuild = () => ['alpha', 'beta'].includes(getAppBuildType());
/** The build that the application stores hand out. */
export const isStoreBuild = () => getAppBuildType() === 'store';
/** Only the stores' build is released. */
export const isReleaseBuild = () => isStoreBuild();

export const BuildInfo = {
  getAppBuildType,
  getApplicationVersion,
  getApplicationBuildNumber: () => NativeBuildInfo.buildNumber,
  getAppMarketplace: () => NativeBuildInfo.marketplace,
  getPackageName: () => NativeBuildInfo.packageName,
  isDebugBuild,
  isPreReleaseBuild,
  isReleaseBuild,
  isStoreBuild,

  getOSVersion: () => NativeBuildInfo.osVersion,
  getDeviceModel: () => NativeBuildInfo.deviceModel,
  getDeviceName: () => NativeBuildInfo.deviceName,
  getManufacturer: () => NativeBuildInfo.manufacturer,
  /** Empty where the system doesn't tell it. */
  getDeviceSerialNumber: () => NativeBuildInfo.serialNumber,
  /** A computer that plays a phone. It has no camera and no battery, and doesn't lean. */
  isSimulator: () => /simulator|x86/i.test(NativeBuildInfo.deviceModel),
};
