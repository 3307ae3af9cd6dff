import type { DeviceName } from '#connectivity/devices';
import { setHasUserCompletedLastOobe } from '#connectivity/onboarding-status';
import { FeatureDiscovery } from '#feature-discovery';
import { recordDeviceOobeInformation } from '#home/device-onboarding';
import { reportOptionalOTAMetricsAtOOBEEnd } from '#onboarding/ota';
import { logFailure, settleOobeProfile } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { finishDurations } from '../finishDurations';

async function beginFeatureDiscovery(): Promise<void> {
  const tracker = await FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('complete');
  await FeatureDiscovery.processNotificationsOnOobeComplete(tracker);
}

/**
 * Completes onboarding. Rejects only if the completed flag can't be written, as the band would
 * never sync without it.
 */
export async function completeOnboarding(device: DeviceName): Promise<void> {
  // This comes first. Otherwise another band's set-up would send the answers again, and replace
  // later changes.
  await executeWithTimeout(settleOobeProfile).catch(logFailure('Settling the answers'));
  await executeWithTimeout(() => setHasUserCompletedLastOobe(true));

  const recordings = {
    "Noting the device's first day": () => recordDeviceOobeInformation(device),
    'Reporting the optional update': async () => reportOptionalOTAMetricsAtOOBEEnd(),
    'Beginning feature discovery': beginFeatureDiscovery,
  };
  await Promise.all(
    Object.entries(recordings).map(([activity, record]) =>
      executeWithTimeout(record, finishDurations.recordingLimit).catch(logFailure(activity)),
    ),
  );
}
