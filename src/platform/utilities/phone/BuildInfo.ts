import { NativeBuildInfo } from '#native';

export const getAppBuildType = () => NativeBuildInfo.buildType;
export const getApplicationVersion = () => NativeBuildInfo.applicationVersion;

/** Whether this is a developer's build. */
export const isDebugBuild = () => getAppBuildType() === 'debug';
/** Whether this is a build for test users. */
export const isPreReleaseBuild = () => ['alpha', 'beta'].includes(getAppBuildType());
/** Whether this is the build of the application stores. */
export const isStoreBuild = () => getAppBuildType() === 'store';
/** Whether this is a released build, which only the stores' is. */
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
  /**
   * The phone's serial number. If the system doesn't provide it, it's "Unknown", under which support
   * also finds the phone's logs.
   */
  getDeviceSerialNumber: () => NativeBuildInfo.serialNumber || 'Unknown',
  /**
   * Whether the phone is simulated by a computer. It then has no camera and no battery, and doesn't
   * lean.
   */
  isSimulator: () => /simulator|x86/i.test(NativeBuildInfo.deviceModel),
};
