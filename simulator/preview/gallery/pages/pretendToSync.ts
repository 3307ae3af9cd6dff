/*
 * Announces a sync manager whose syncs all run for two seconds and then fail. Observers first get
 * a syncing state and then the initial one again, and after that an error toast appears.
 */
import {
  deviceSyncActivity,
  initialUISyncState,
  onChangeForSyncStateObservable,
  UISyncManagerRef,
} from '#connectivity/sync-state';
import { sleep } from '#platform/utilities';
import { platformLocalization } from '#ui/strings';
import { toastApi } from '#ui/toasts';

async function syncAndFail() {
  onChangeForSyncStateObservable({
    isSyncing: { type: 'Syncing', activity: [deviceSyncActivity] },
  });
  await sleep(2000);
  // Without this return to the initial state, observers would be left with a sync that never ends.
  onChangeForSyncStateObservable(initialUISyncState);
  toastApi.showToast({
    toastID: 'ui_sync_cant_sync_server',
    toastCategory: 'ui-sync',
    toastType: 'error',
    text: platformLocalization.getString('ui_sync_cant_sync_server'),
  });
}

/**
 * Makes every sync fail after a while, because the gallery runs without the application's sync
 * machine.
 */
export function pretendToSync(): void {
  UISyncManagerRef.notifyManagerListeners({
    send: syncAndFail,
    // The outer function subscribes and the inner one unsubscribes; both do nothing, as the states
    // travel through onChangeForSyncStateObservable instead.
    onChange: () => () => {},
    // Answers with the initial state even while syncAndFail is waiting.
    getState: () => initialUISyncState,
  });
}
