import type { RefreshControlProps } from 'react-native';

import { pullToRefreshMessage, registerForSyncManager } from '#connectivity/sync-state';
import { useIsPageFocused } from '#core/navigation';
import { NativeRefreshControl } from '#native/refresh-control';
import { platformLogEvent } from '#platform/analytics';
import { rivuzeColorsV2 } from '#ui/tokens';

import {
  announceMissingInternet,
  checkAndShowNoInternetToast,
} from './checkAndShowNoInternetToast';
import { useSyncToasts } from './useSyncToasts';

// The props of both controls. Others are passed on: on Android, the scroll view itself arrives as a
// child.
type RivuzeRefreshControlProps = Partial<RefreshControlProps>;

interface RivuzeAccessoryRefreshControlProps extends RivuzeRefreshControlProps {
  /** Whether to show `refreshing`. It's off by default. */
  useRefreshing?: boolean;
  /** Whether to call `onRefresh`. It's off by default. */
  useRefreshCallback?: boolean;
  /** The ids of toasts that don't show while the page is in front. */
  blocklistedToastIds?: readonly string[] | 'all';
}

/**
 * A control can only end its refresh while its page is in sight. Otherwise, iOS keeps the gap for
 * the spinner until the page is scrolled.
 */
const useShownRefresh = (refreshing: boolean) => useIsPageFocused() && refreshing;

const COLORS = { tintColor: rivuzeColorsV2.brand600, colors: [rivuzeColorsV2.brand600] };

/**
 * A refresh control for pages with the band's data: it requests a sync, whose toasts only show on
 * this page.
 */
export function RivuzeAccessoryRefreshControl({
  refreshing = false,
  useRefreshing = false,
  onRefresh,
  useRefreshCallback = false,
  blocklistedToastIds,
  ...rest
}: RivuzeAccessoryRefreshControlProps) {
  useSyncToasts(blocklistedToastIds);
  const isShown = useShownRefresh(useRefreshing && refreshing);

  function pull() {
    void platformLogEvent({ name: 'sync_request_data_device', attributes: {}, metrics: {} });
    registerForSyncManager((manager) => manager.send(pullToRefreshMessage(Date.now())));
    if (blocklistedToastIds === 'all') void announceMissingInternet();
    if (useRefreshCallback) void onRefresh?.();
  }

  return <NativeRefreshControl {...COLORS} {...rest} refreshing={isShown} onRefresh={pull} />;
}

/**
 * A refresh control for pages that only load from the network: it tells when the phone is offline.
 */
export function RivuzeRefreshControl({
  refreshing = false,
  onRefresh,
  ...rest
}: RivuzeRefreshControlProps) {
  const isShown = useShownRefresh(refreshing);

  function pull() {
    void checkAndShowNoInternetToast();
    void onRefresh?.();
  }

  return <NativeRefreshControl {...COLORS} {...rest} refreshing={isShown} onRefresh={pull} />;
}
