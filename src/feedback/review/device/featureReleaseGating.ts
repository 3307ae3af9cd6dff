import { isFeatureUnlocked } from '#platform/configuration';
import { isDebugBuild, isStoreBuild } from '#platform/utilities';

import { deviceReviews, type ReviewPlacement } from '../features';
import { log } from '../telemetry';

/** Whether the invitation may show there. It never does in testers' builds. */
export async function featureReleaseGating(
  deviceFamily: string,
  placement: ReviewPlacement,
): Promise<boolean> {
  if (!isDebugBuild() && !isStoreBuild()) return false;

  const invitation = deviceReviews.get(deviceFamily)?.[placement];
  if (!invitation) {
    log.error(`Can't retrieve cohortix info for ${deviceFamily}.${placement}`);
    return false;
  }

  log.info(`Checking feature gate status for ${invitation.featureName}`);
  return isFeatureUnlocked(invitation);
}

export function shouldShowSettingsCorvaneReview(deviceFamily: string): Promise<boolean> {
  return featureReleaseGating(deviceFamily, 'DeviceSettingsWidget');
}
