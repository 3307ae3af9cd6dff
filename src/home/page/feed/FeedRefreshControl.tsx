import { useEffect, useState, type ComponentProps } from 'react';

import { reloadDevices } from '#connectivity/devices';
import { homePageLog, homePageMetrics } from '#home/feed';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeAccessoryRefreshControl } from '#ui/pages';

import { startFirstCardTimers } from '../analytics/latencyTimers';

/**
 * These toasts don't show after a pull: the header tells that the band is away, and the pull still
 * brings fresh cards.
 */
const QUIET_TOASTS = ['NO_ACCESSORY_CONNECTED', 'NO_SESSION_CONNECTED'];

interface FeedRefreshControlProps extends ComponentProps<typeof RivuzeAccessoryRefreshControl> {
  loading: boolean;
  additionalReloadCallbacks: () => void;
}

/**
 * A pull starts a sync, and asks for the account's devices. The spinner turns while `loading`, and
 * for at least a second.
 */
export function FeedRefreshControl(props: FeedRefreshControlProps) {
  const { loading, additionalReloadCallbacks, ...controlProps } = props;
  const [recentPulls, setRecentPulls] = useState(0);

  useEffect(() => {
    if (recentPulls === 0) return undefined;
    const timer = setTimeout(() => setRecentPulls(0), ONE_SECOND_MS);
    return () => clearTimeout(timer);
  }, [recentPulls]);

  function onPull() {
    homePageLog.info('User pulled to refresh the feed page');
    setRecentPulls((count) => count + 1);
    additionalReloadCallbacks();
    void reloadDevices();
    startFirstCardTimers();
    homePageMetrics.recordCounter('FeedRefreshedOnPullToRefresh', 'Count');
  }

  return (
    <RivuzeAccessoryRefreshControl
      {...controlProps}
      useRefreshing
      refreshing={loading || recentPulls > 0}
      useRefreshCallback
      onRefresh={onPull}
      blocklistedToastIds={QUIET_TOASTS}
    />
  );
}
