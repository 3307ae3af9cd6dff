import { failureAsJson } from '#platform/authentication';
import { RivuzeCohortix, RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import { isDebugBuild, isStoreBuild } from '#platform/utilities';

import { corvaneReviewMetrics, log } from '../telemetry';

type Placement = 'CorvaneReviewBottomSheet' | 'DeviceSettingsWidget';

const wearableDevices: Record<Placement, string> = {
  CorvaneReviewBottomSheet: 'RIVUZE_APP_PLATFORM_438638',
  DeviceSettingsWidget: 'RIVUZE_APP_PLATFORM_438646',
};

const orvelSolvy: Record<Placement, string> = {
  CorvaneReviewBottomSheet: 'RIVUZE_APP_PLATFORM_565161',
  DeviceSettingsWidget: 'RIVUZE_APP_PLATFORM_565152',
};

const EXPERIMENTS = new Map([
  ['rossel', wearableDevices],
  ['qzv', wearableDevices],
  ['OrvelSolvy', orvelSolvy],
]);

/** Whether the invitation may show there. Testers' builds never invite. Never rejects. */
export async function featureReleaseGating(
  deviceFamily: string,
  placement: Placement,
): Promise<boolean> {
  if (!isDebugBuild() && !isStoreBuild()) return false;

  const experimentId = EXPERIMENTS.get(deviceFamily)?.[placement];
  if (!experimentId) {
    log.error(`Can't retrieve cohortix info for ${deviceFamily}.${placement}`);
    return false;
  }

  log.info(`Checking feature gate status for ${experimentId}`);
  try {
    const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experimentId);
    return treatment === RivuzeStoreReviewCohortixGroup.TREATMENT_1;
  } catch (error) {
    corvaneReviewMetrics.recordCounter('CorvaneReviewGeneral', 'CohortixError');
    log.error(`Error getting Cohortix treatment: ${failureAsJson(error)}`);
    return false;
  }
}

export function shouldShowSettingsCorvaneReview(deviceFamily: string): Promise<boolean> {
  return featureReleaseGating(deviceFamily, 'DeviceSettingsWidget');
}
