/*
 * Lists facts about the build and the device, by calling one reader for each label while
 * rendering.
 */
import { BuildInfo } from '#platform/utilities';

import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText } from '../parts/texts';

/**
 * Holds the functions themselves, not their results, so values are read at each render. They are
 * called without BuildInfo as "this" and must return a string, number or boolean directly, since
 * InfoText would print a promise as an object.
 */
const FACTS = {
  'Is debug build?': BuildInfo.isDebugBuild,
  'Is store build?': BuildInfo.isStoreBuild,
  'Is prerelease build?': BuildInfo.isPreReleaseBuild,
  'Is release build?': BuildInfo.isReleaseBuild,
  'Package name': BuildInfo.getPackageName,
  'Application version': BuildInfo.getApplicationVersion,
  'Application build number': BuildInfo.getApplicationBuildNumber,
  'OS version': BuildInfo.getOSVersion,
  'Device name': BuildInfo.getDeviceName,
  DSN: BuildInfo.getDeviceSerialNumber,
  Manufacturer: BuildInfo.getManufacturer,
  'App marketplace': BuildInfo.getAppMarketplace,
  'Device model': BuildInfo.getDeviceModel,
  'App build type': BuildInfo.getAppBuildType,
};

export default function BuildInfoPage() {
  return (
    <DeveloperPage title="Build info">
      {Object.entries(FACTS).map(([name, read]) => (
        <InfoText key={name} name={name} value={read()} />
      ))}
    </DeveloperPage>
  );
}
