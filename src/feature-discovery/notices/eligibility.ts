/*
 * Decides whether notices are allowed. The phone's permission and the application's own setting
 * apply to the whole feature, while the experiment and the stored band are questions that single
 * notices ask. Debug builds skip the experiment, and count as having the band when none is stored.
 */
import { getStoredAccessoryDeviceInformation, OrvelBandDeviceType } from '#connectivity/accessory';
import { RivuzeCohortix } from '#platform/configuration';
import { NativeNotifications } from '#platform/notifications';
import { describeError, isDebugBuild } from '#platform/utilities';
import { readSetting } from '#settings/stored';

import { log } from '../telemetry';

/** Whether these notices are on in the notification settings. */
export const getFeatureDiscoveryNotificationSetting = (): Promise<boolean> =>
  readSetting('featureDiscoveryNotificationEnabled');

/**
 * Both switches must be on. The setting is only read once the phone has granted the permission.
 */
export async function isFeatureDiscoveryNotificationsEnabled(): Promise<boolean> {
  // It logs the reason and returns false, so it can stand in a `return` or after `||`, where it
  // only runs if the setting is off.
  function refuse(reason: string) {
    log.debug(`isFeatureDiscoveryNotificationsEnabled: ${reason}. Returning false.`);
    return false;
  }

  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  if (status !== 'Authorized') return refuse('notifications disabled at OS level');

  const isSwitchedOn = await getFeatureDiscoveryNotificationSetting();
  return isSwitchedOn || refuse('in-app notification setting disabled');
}

/** Whether an experiment allows the notice. */
export async function isNotificationEnabled(
  experimentId: string,
  expectedTreatment: string,
): Promise<boolean> {
  // Returning this early means that a debug build doesn't ask for a treatment at all.
  if (isDebugBuild()) return true;

  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
  log.debug(`Received ${experimentId} Cohortix treatment for user: ${treatment}`);
  return treatment === expectedTreatment;
}

/** Whether the phone has the band without a screen. For developers it's always true. */
export async function hasStoredOrvelBand(): Promise<boolean> {
  const source = 'DeviceInfo from getStoredAccessoryDeviceInformation';
  try {
    const band = await getStoredAccessoryDeviceInformation();
    log.info(`Fetched ${source}: ${JSON.stringify(band)}`);
    // A stored band is judged by its type in every build. The kind of build only counts when
    // nothing is stored.
    return band ? band.deviceType === OrvelBandDeviceType : isDebugBuild();
  } catch (error) {
    // A failed lookup counts as having no band, so the caller gets an answer and not a rejection.
    log.error(`Error fetching ${source}: ${describeError(error)}`);
    return false;
  }
}
