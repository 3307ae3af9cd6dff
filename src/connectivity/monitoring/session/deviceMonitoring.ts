import {
  addConnectivityEventListener,
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  isStoredAccessory,
  type ConnectivityEvent,
} from '#connectivity/accessory';
import { onAppStateChange, type AppStateStatus } from '#native';

import { logFailureOf, TAG } from '../log';
import { applySessionStatus, checkSession } from './sessionStatus';

function checkStoredSession() {
  void logFailureOf('checkSession', async () => {
    const band = await getStoredAccessory();
    if (band) await checkSession(band);
  });
}

function accessorySessionEventHandler(event: ConnectivityEvent) {
  if (event.payloadType !== 'AccessorySessionEvent') return;

  void logFailureOf(event.payloadType, async () => {
    // Without device information, the band is still being paired, and pairing reports its own
    // problems.
    if (!(await getStoredAccessoryDeviceInformation())) return;
    // Another band's problem must not block the application, and must not disconnect this band.
    if (!(await isStoredAccessory(event.accessory, TAG))) return;

    await applySessionStatus(event.accessory, event.payloadValue);
  });
}

function appStateListener(appState: AppStateStatus) {
  if (appState === 'active') checkStoredSession();
}

/**
 * Follows the health of the stored band's session. Returns a function that removes its band
 * listener.
 */
export function initializeAccessoryDeviceMonitoring(): () => void {
  const removeListener = addConnectivityEventListener(accessorySessionEventHandler);
  onAppStateChange(appStateListener);
  checkStoredSession();
  return removeListener;
}
