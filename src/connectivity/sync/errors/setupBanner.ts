/*
 * Keeps at most one banner on the home page while the band needs a new setup, and opens the setup
 * page when it's pressed. Two subscriptions, to the store and to the last sync error, wait for the
 * reason to close it, and closing ends both.
 */
import { lastSyncErrorStringIdBehaviorSubject } from '#connectivity/sync-state';
import { dispatch, getState, subscribe, toggleFullPageModalAction } from '#core/store';
import { bannerApi } from '#ui/banners';

import { getString } from '../strings';

const BANNER_ID = 'accessoryNeedsSetup';
const PLACE = ['RivuzeHomePageSync', 'SyncError'] as const;

let isShown = false;

const openSetup = () =>
  dispatch(toggleFullPageModalAction(true, { reason: 'SetupNeeded', allowAppUsage: 'Allowed' }));

/**
 * Says on home that another phone has removed the band from the account. It stays until the band
 * has synced or is removed.
 */
export function showSetupBanner(): void {
  if (isShown) return;
  isShown = true;
  bannerApi.submitBanner(
    {
      bannerID: BANNER_ID,
      bodyText: getString('needs_setup'),
      actionIconType: 'caret',
      onBannerPress: openSetup,
    },
    ...PLACE,
  );

  function hide() {
    isShown = false;
    stopWatchingStore();
    syncs.unsubscribe();
    bannerApi.dismissBanner(BANNER_ID, ...PLACE);
  }
  const stopWatchingStore = subscribe(() => {
    if (!getState().common?.accessory.accessory) hide();
  });
  // A BehaviorSubject emits its current value at once, while `syncs` is still unassigned and hide
  // can't run. The caller must therefore publish the error first, as showErrorToast does.
  const syncs = lastSyncErrorStringIdBehaviorSubject.subscribe((error) => {
    if (error === 'NotAvailable') hide();
  });
}
