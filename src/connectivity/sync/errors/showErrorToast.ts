import {
  lastSyncErrorStringIdBehaviorSubject,
  type SyncErrorStringId,
} from '#connectivity/sync-state';
import { sendSyncToastLogEvent } from '#platform/analytics';
import { IcoWifiOffWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

import {
  getAccessoryNotConnectedExperienceTreatment,
  shouldShowAccessoryNotConnectedExperience,
} from './accessoryNotConnectedExperience';
import { getSyncString } from './getSyncString';
import { isSessionUnhealthy } from './performSessionHealthCheck';
import { showReconnectBanner } from './reconnectBanner';
import { showSetupBanner } from './setupBanner';
import { SYNC_ERRORS } from './syncErrors';

/** With this category, the toast only shows on pages that can be pulled to sync. */
const TOAST_CATEGORY = 'ui-sync';

/** Shows an error. Without a toast, it still publishes the error and shows its banner. */
export async function showErrorToast(id: SyncErrorStringId, hasToast = true): Promise<void> {
  const { says, isAboutBand } = SYNC_ERRORS[id];
  const isNotConnected = says === 'notConnected';
  if (isNotConnected && hasToast) {
    sendSyncToastLogEvent({ toastType: 'BAND_DISCONNECTED', toastAction: 'SHOWN' });
  }
  if (isAboutBand && (await isSessionUnhealthy())) return;

  // The treatment is only loaded if it's needed, as that may need the network, whose loss is one of
  // the errors.
  const treatment = isNotConnected
    ? await getAccessoryNotConnectedExperienceTreatment()
    : undefined;
  if (isNotConnected && !shouldShowAccessoryNotConnectedExperience(treatment)) return;

  lastSyncErrorStringIdBehaviorSubject.next(id);
  if (isNotConnected) showReconnectBanner(treatment);
  if (says === 'needsSetup') showSetupBanner();
  if (!hasToast) return;
  toastApi.showToast(
    {
      text: getSyncString(id, treatment),
      toastCategory: TOAST_CATEGORY,
      toastType: id === 'BLUETOOTH_PERMISSIONS_DENIED' ? 'error' : 'default',
      toastID: id,
      icon: id === 'NO_INTERNET' ? IcoWifiOffWhite : undefined,
    },
    {
      notificationCategory: TOAST_CATEGORY,
      notificationContentId: id,
      notificationDomain: 'Platform',
    },
  );
}
