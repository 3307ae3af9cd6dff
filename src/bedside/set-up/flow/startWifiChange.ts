import { settingsMetrics } from '#bedside/device';
import {
  registerForSyncManager,
  UISyncManagerRef,
  pullToRefreshMessage,
} from '#connectivity/sync-state';
import { navigate } from '#core/navigation';
import type { DeviceIdentifier } from '#native';

import { beginWifiChange } from './setUpFlow';

/** Requests a sync. Without it, the settings would still say that the device is offline. */
function requestSync() {
  if (!UISyncManagerRef.initialized()) return;
  registerForSyncManager(({ send }) => send(pullToRefreshMessage(Date.now())));
}

/** Opens the pages that move the device to another Wi-Fi, and return to its settings. */
export function startWifiChange({ identifier }: DeviceIdentifier): void {
  settingsMetrics.recordCounter('ChangeDeviceWiFiSetting', 'Count', 1);
  beginWifiChange(identifier, { onComplete: requestSync, onLeave() {} });
  navigate('NocturoConnectionStartPage');
}
