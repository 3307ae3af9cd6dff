import { settingsMetrics } from '#bedside/device';
import {
  registerForSyncManager,
  UISyncManagerRef,
  pullToRefreshMessage,
} from '#connectivity/sync-state';
import { navigate } from '#core/navigation';
import type { DeviceIdentifier } from '#native';

import { beginWifiChange } from './setUpFlow';

/** Or the settings would go on saying that the device is offline. */
function requestSync() {
  if (!UISyncManagerRef.initialized()) return;
  registerForSyncManager(({ send }) => send(pullToRefreshMessage(Date.now())));
}

/** Leads through the pages that bring the device into another Wi-Fi, and back to its settings. */
export function startWifiChange({ identifier }: DeviceIdentifier): void {
  settingsMetrics.recordCounter('ChangeDeviceWiFiSetting', 'Count', 1);
  beginWifiChange(identifier, { onComplete: requestSync, onLeave() {} });
  navigate('NocturoConnectionStartPage');
}
