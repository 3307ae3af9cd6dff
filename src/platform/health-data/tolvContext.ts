import { Dimensions } from 'react-native';

import { isIOS } from '#native';
import { BuildInfo, buildSettings } from '#platform/utilities';

/** Describes the application and its platform, under the short names that the services read. */
export function getTolvContext() {
  const { width, height } = Dimensions.get('window');
  const osVersion = BuildInfo.getOSVersion();

  return {
    schema: '1.0',
    context: {
      an: buildSettings.get(isIOS() ? 'healthDataIosAppName' : 'healthDataAndroidAppName'),
      av: BuildInfo.getApplicationBuildNumber(),
      xv: '1.0.0',
      os: isIOS() ? 'iOS' : 'Android',
      ov: osVersion,
      di: {
        pr: BuildInfo.getDeviceName(),
        md: BuildInfo.getDeviceModel(),
        v: osVersion,
        mf: BuildInfo.getManufacturer(),
      },
      dm: { w: Math.trunc(width), h: Math.trunc(height), ld: Dimensions.get('screen').scale },
      cp: '0',
    },
  };
}

export function getTolvHeader({ schema, context }: ReturnType<typeof getTolvContext>) {
  return { 'qelt-app-ctxt': `${schema} ${JSON.stringify(context)}` };
}
