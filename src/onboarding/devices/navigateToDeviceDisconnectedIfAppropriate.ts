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

/** Notes that the page was closed, so that the next check may open it again. */
export const noteClosedPage = (): void => void (isPageOpen = false);

/**
 * Whether the person has no device any more. This phone doesn't learn when a bedside device is
 * removed elsewhere.
 */
async function hasLostLastDevice(): Promise<boolean> {
  if (await isDigitalOnlyExperienceAvailable()) return false;
  if (await hasUserSkippedStoredAccessoryPairing()) return false;
  if (!(await hasUserCompletedLastOobe())) return false;
  if (!(await hasUserPairedOrvelSolvy())) return false;

  await deviceInformationStore.refreshAndGetDevices();
  return (await getPairedDevices()).length === 0;
}

/**
 * Opens the page for people who have lost their last device. If the devices can't be checked, it
 * rejects and opens nothing.
 */
export async function navigateToDeviceDisconnectedIfAppropriate(): Promise<void> {
  const hasLost = await hasLostLastDevice();
  // If the page is open, it may be below the set-up to which it leads, so it must not open again.
  if (!hasLost || isPageOpen) {
    log.info('At least one condition is NOT met. Not triggering DeviceDisconnectedPage');
    return;
  }

  log.info('All conditions are met. Triggering DeviceDisconnectedPage');
  navigate('OnboardingDeviceDisconnectedPage', {}, { shouldClearBackstack: true });
  isPageOpen = true;
  metrics.recordCounter('presented', 'Count');
  // This hides the sync's toasts until the next page that can be pulled to refresh.
  toastApi.suppressToastByCategory('ui-sync');
}
