import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { deviceInformationStore, getPairedDevices } from '#connectivity/devices';
import { hasUserCompletedLastOobe } from '#connectivity/onboarding-status';
import { hasUserPairedOrvelSolvy } from '#connectivity/removal';
import { navigate } from '#core/navigation';
import { isDigitalOnlyExperienceAvailable } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

declare module '#core/navigation' {
  interface PageParams {
    OnboardingDeviceDisconnectedPage: Record<string, never>;
  }
}

const NAME = 'DeviceDisconnectedPage';

const log = createLogger(NAME);
const metrics = createMetrics({ serviceName: NAME, metrics: { presented: ['Count'] } });

let isPageOpen = false;

/** The next check may open the page again. */
export const noteClosedPage = (): void => void (isPageOpen = false);

/** A bedside device can be taken off the account elsewhere, without this phone hearing of it. */
async function hasLostLastDevice(): Promise<boolean> {
  if (await isDigitalOnlyExperienceAvailable()) return false;
  if (await hasUserSkippedStoredAccessoryPairing()) return false;
  if (!(await hasUserCompletedLastOobe())) return false;
  if (!(await hasUserPairedOrvelSolvy())) return false;

  await deviceInformationStore.refreshAndGetDevices();
  return (await getPairedDevices()).length === 0;
}

/** Rejects, and shows nothing, when one of the answers can't be had. */
export async function navigateToDeviceDisconnectedIfAppropriate(): Promise<void> {
  const hasLost = await hasLostLastDevice();
  // It lies beneath the set-up that it leads to, and would throw the person out of that.
  if (!hasLost || isPageOpen) {
    log.info('At least one condition is NOT met. Not triggering DeviceDisconnectedPage');
    return;
  }

  log.info('All conditions are met. Triggering DeviceDisconnectedPage');
  navigate('OnboardingDeviceDisconnectedPage', {}, { shouldClearBackstack: true });
  isPageOpen = true;
  metrics.recordCounter('presented', 'Count');
  // The next page that can be pulled to refresh lets them through again.
  toastApi.suppressToastByCategory('ui-sync');
}
