import { useEffect } from 'react';

import { useSessionHealth } from '#connectivity/accessory';
import { dispatch, getState, toggleFullPageModalAction } from '#core/store';
import { homePageLogEvent, homePageMetrics } from '#home/feed';
import { bannerApi, RivuzeBannerList, type Banner } from '#ui/banners';

import { getString } from '../strings';

const SLOT = 'RivuzeHomePageSync';
const CHANNEL = 'SyncError';

function record(name: string, method: string): void {
  void homePageLogEvent({ name, attributes: {}, metrics: {} });
  homePageMetrics.recordCounter(method, 'Count');
}

const sessionUnhealthyBanner: Banner = {
  bannerID: 'unhealthyBluetoothSession',
  bodyText: getString('bluetooth_connection_unhealthy_banner'),
  actionIconType: 'caret',
  onBannerPress() {
    record('bluetooth_session_unhealthy_banner_pressed', 'BluetoothSessionUnhealthyBannerPressed');
    dispatch(toggleFullPageModalAction(!getState().common?.fullPageModal.show));
  },
};

/** This banner replaces every other sync error, as they all follow from this one. */
function showSessionUnhealthyBanner(): void {
  const shownIds = bannerApi.getBannersBySlotAndChannel(SLOT, CHANNEL).map((each) => each.bannerID);

  if (!shownIds.includes(sessionUnhealthyBanner.bannerID)) {
    record(
      'bluetooth_session_unhealthy_banner_surfaced',
      'BluetoothSessionUnhealthyBannerSurfaced',
    );
  }
  for (const id of shownIds) {
    if (id !== sessionUnhealthyBanner.bannerID) bannerApi.dismissBanner(id, SLOT, CHANNEL);
  }
  bannerApi.submitBanner(sessionUnhealthyBanner, SLOT, CHANNEL);
}

function dismissSessionUnhealthyBanner(): void {
  bannerApi.dismissBanner(sessionUnhealthyBanner.bannerID, SLOT, CHANNEL);
}

/**
 * The home page's banners about syncing. While mounted, it also reports an unhealthy band session.
 */
export function RivuzeSyncBannerSlot() {
  const health = useSessionHealth();

  useEffect(() => {
    if (health.state === 'Unhealthy') showSessionUnhealthyBanner();
    else dismissSessionUnhealthyBanner();
  }, [health]);

  return <RivuzeBannerList bannerSlot={SLOT} channelRenderOrder={[CHANNEL]} />;
}
