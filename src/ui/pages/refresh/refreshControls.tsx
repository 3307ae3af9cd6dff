import type { RefreshControlProps } from 'react-native';

import { pullToRefreshMessage, registerForSyncManager } from '#connectivity/sync-state';
import { NativeRefreshControl } from '#native/refresh-control';
import { platformLogEvent } from '#platform/analytics';
import { rivuzeColorsV2 } from '#ui/tokens';

import {
  announceMissingInternet,
  checkAndShowNoInternetToast,
} from './checkAndShowNoInternetToast';
import { useSyncToasts } from './useSyncToasts';

// Both pass on whatever else they get: on Android, the scroll view itself arrives as a child.
type RivuzeRefreshControlProps = Partial<RefreshControlProps>;

interface RivuzeAccessoryRefreshControlProps extends RivuzeRefreshControlProps {
  /** Without it, `refreshing` isn't shown. */
  useRefreshing?: boolean;
  /** Without it, `onRefresh` isn't called. */
  useRefreshCallback?: boolean;
  /** Toasts that stay silent while the page is in front. */
  blocklistedToastIds?: readonly string[] | 'all';
}

const COLORS = { tintColor: rivuzeColorsV2.brand600, colors: [rivuzeColorsV2.brand600] };

/** For a page of the band's data: a pull asks for a sync, whose toasts show on this page only. */
export function RivuzeAccessoryRefreshControl({
  refreshing = false,
  useRefreshing = false,
  onRefresh,
  useRefreshCallback = false,
  blocklistedToastIds,
  ...rest
}: RivuzeAccessoryRefreshControlProps) {
  useSyncToasts(blocklistedToastIds);

  function pull() {
    void platformLogEvent({ name: 'sync_request_data_device', attributes: {}, metrics: {} });
    registerForSyncManager((manager) => manager.send(pullToRefreshMessage(Date.now())));
    if (blocklistedToastIds === 'all') void announceMissingInternet();
    if (useRefreshCallback) void onRefresh?.();
  }

  return (
    <NativeRefreshControl
      {...COLORS}
      {...rest}
      refreshing={useRefreshing && refreshing}
      onRefresh={pull}
    />
  );
}

/** For a page that loads from the network alone: a pull says so when the phone is offline. */
export function RivuzeRefreshControl({
  refreshing = false,
  onRefresh,
  ...rest
}: RivuzeRefreshControlProps) {
  function pull() {
    void checkAndShowNoInternetToast();
    void onRefresh?.();
  }

  return <NativeRefreshControl {...COLORS} {...rest} refreshing={refreshing} onRefresh={pull} />;
}
