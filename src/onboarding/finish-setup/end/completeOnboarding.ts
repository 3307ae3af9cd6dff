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

/** Rejects only if the completed flag can't be written: without it, the band would never sync. */
export async function completeOnboarding(device: DeviceName): Promise<void> {
  // First: a later band's set-up would send them again, over what the person has changed since.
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
