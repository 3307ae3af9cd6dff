import * as v from 'valibot';

import { isIOS } from '#native';
import { RemoteConfiguration } from '#platform/configuration';
import { BuildInfo } from '#platform/utilities';

const ListedPhones = v.nullish(
  v.array(v.object({ osVersion: v.string(), devicesList: v.array(v.string()) })),
  [],
);

/**
 * Whether this model, with this system version, is known for problems with pairing. Rejects if that
 * can't be found out.
 */
export async function hasEligiblePhone(): Promise<boolean> {
  const configuration = await RemoteConfiguration.getRemoteConfiguration('RivuzePlatform-1.0');
  const listed = isIOS()
    ? configuration.incompatibleIOSDevicesForOOBEPairing
    : configuration.incompatibleAndroidDevicesForOOBEPairing;

  const entry = v
    .parse(ListedPhones, listed)
    .find(({ osVersion }) => osVersion === BuildInfo.getOSVersion());
  return entry?.devicesList.includes(BuildInfo.getDeviceModel()) ?? false;
}
