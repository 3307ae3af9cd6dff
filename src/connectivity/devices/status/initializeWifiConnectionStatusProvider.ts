import { BehaviorSubject, throwError } from 'rxjs';

import { OrvelSolvyDeviceType } from '#connectivity/accessory';
import type { DeviceIdentifier } from '#native';
import { createLogger, onInternetReachable } from '#platform/utilities';

import { connectionStatusProvider, type ConnectionStatus } from './connectionStatusProvider';
import { getWifiDeviceConnectionStatus } from './getWifiDeviceConnectionStatus';

const log = createLogger('WifiDeviceConnection-SH');

const canHandle = ({ namespace }: DeviceIdentifier) => namespace === OrvelSolvyDeviceType;

/**
 * Reports the bedside device's status, which is asked anew whenever a sync's data starts to
 * propagate, and when the internet comes back. Until then it counts as connected. Of several, the
 * one last asked about is followed.
 */
export function initializeWifiConnectionStatusProvider(
  registerOnDataPropagationStart: (step: () => void) => void,
): void {
  const latest = new BehaviorSubject<ConnectionStatus>({ status: 'Connected' });
  let followed: DeviceIdentifier | undefined;

  async function update() {
    if (!followed) {
      log.info('skip updating wifi device connection status because no wifi device is registered');
      return;
    }

    const status = await getWifiDeviceConnectionStatus(followed);
    log.info(`successfully queried the latest connection status - ${status}`);
    latest.next({ status });
    log.info(`successfully updated the latest connection status to '${status}'`);
  }

  registerOnDataPropagationStart(() => void update());
  // Without a network nobody could tell.
  onInternetReachable(() => void update());

  connectionStatusProvider.registerConnectionStatusApi({
    canHandle,
    getConnectionStatus(device) {
      if (!canHandle(device)) {
        return throwError(() => new Error("wifiConnectionStatusApi can't handle this device"));
      }
      followed = device;
      return latest;
    },
  });
}
