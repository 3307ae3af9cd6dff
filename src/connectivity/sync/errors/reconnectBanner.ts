import { getState, subscribe } from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';
import { bannerApi } from '#ui/banners';

import { uiSyncMetrics } from '../observers/uiSyncMetrics';
import { getAccessoryNotConnectedBannerMessage } from './accessoryNotConnectedExperience';

const BANNER_ID = 'accessoryNotConnected';
const SLOT = 'RivuzeHomePageSync';
const CHANNEL = 'SyncError';
const RECONNECT_LIMIT_MS = 30 * ONE_SECOND_MS;

/**
 * Whether the banner was shown for this absence of the band. It stays true if the person closes the
 * banner, so that it shows only once.
 */
let isAwaitingBand = false;

function whereIsBand(): 'connected' | 'away' | 'removed' {
  const band = getState().common?.accessory;
  if (!band?.accessory) return 'removed';
  return band.accessoryStatus === 'Connected' ? 'connected' : 'away';
}

/**
 * Measures the time until the band is back. The returned function ends the measurement, and only
 * its first call counts.
 */
function measureReconnection(): (isBack: boolean) => void {
  const deadline = Date.now() + RECONNECT_LIMIT_MS;
  let isRecorded = false;

  function record(isBack: boolean) {
    if (isRecorded) return;
    isRecorded = true;
    clearTimeout(timer);
    // The clock is checked, as timers stop in the background.
    const rate = isBack && Date.now() <= deadline ? 1 : 0;
    uiSyncMetrics.recordCounter('ReconnectedIn30SecondsAfterBannerSurface', 'SuccessRate', rate);
  }

  const timer = setTimeout(() => record(false), RECONNECT_LIMIT_MS);
  return record;
}

/**
 * Shows a banner on the home page, which has no toast for a missing band. It closes when the band
 * is back or removed.
 */
export function showReconnectBanner(treatment: string | undefined): void {
  const bodyText = getAccessoryNotConnectedBannerMessage(treatment);
  if (bodyText === undefined || isAwaitingBand || whereIsBand() !== 'away') return;

  isAwaitingBand = true;
  bannerApi.submitBanner(
    { bannerID: BANNER_ID, bodyText, actionIconType: 'dismiss' },
    SLOT,
    CHANNEL,
  );
  uiSyncMetrics.recordCounter('ReconnectBannerSurface', 'Count');
  const endMeasurement = measureReconnection();

  const unsubscribe = subscribe(() => {
    const band = whereIsBand();
    if (band === 'away') return;

    unsubscribe();
    isAwaitingBand = false;
    endMeasurement(band === 'connected');
    bannerApi.dismissBanner(BANNER_ID, SLOT, CHANNEL);
  });
}
