import { DateTime } from 'luxon';

import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { FeatureDiscovery } from '#feature-discovery';
import { slotWidgetsLog as log } from '#home/feed';
import { isDebugBuild } from '#platform/utilities';

import { deviceNameTypeMap, isWearableDeviceName, type HomeDeviceName } from './deviceTypes';
import { getDeviceOobeInformationMap } from './oobeInformation';

/**
 * Every load of the feed asks for the dates several times, so a missing one is logged only once.
 */
const toldAsMissing = new Set<HomeDeviceName>();

const PREFIX = '[getLegacyDeviceOobeDateTime]';

/** A band that was set up before dates were recorded takes the end of the phone's onboarding. */
async function getLegacyDeviceOobeDateTime(name: HomeDeviceName): Promise<DateTime | undefined> {
  log.info(`${PREFIX} Oobe info for device ${name} has not been recorded.`);
  if (!isWearableDeviceName(name)) return undefined;

  const band = await getStoredAccessoryDeviceInformation();
  const isPaired = band?.deviceType === deviceNameTypeMap.get(name);
  log.info(
    `${PREFIX} [getDeviceOobeDateTime] Device ${name} was paired and its information is ` +
      `available in the app: ${isPaired}.`,
  );
  if (!isPaired && !isDebugBuild()) return undefined;

  const { oobeCompleteTime = '' } =
    await FeatureDiscovery.getFeatureDiscoveryTrackerFromAsyncStorage();
  const completed = DateTime.fromISO(oobeCompleteTime);
  if (completed.isValid) return completed;
  if (!toldAsMissing.has(name)) {
    toldAsMissing.add(name);
    log.warn('[getLegacyOobeDateTime] FeatureDiscovery returned undefined oobeCompleteTime');
  }
  return undefined;
}

/** When the device finished onboarding, or nothing if it never has. */
export async function getDeviceOobeDateTime(name: HomeDeviceName): Promise<DateTime | undefined> {
  const recorded = (await getDeviceOobeInformationMap()).get(name);
  return recorded?.oobeDateTime ?? getLegacyDeviceOobeDateTime(name);
}
