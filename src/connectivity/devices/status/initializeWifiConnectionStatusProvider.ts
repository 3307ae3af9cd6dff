import { BehaviorSubject, throwError } from 'rxjs';

import { OrvelSolvyDeviceType } from '#connectivity/accessory';
import type { DeviceIdentifier } from '#native';
import { createLogger, followNetworkStatus } from '#platform/utilities';

import { connectionStatusProvider, type ConnectionStatus } from './connectionStatusProvider';
import { getWifiDeviceConnectionStatus } from './getWifiDeviceConnectionStatus';

const log = createLogger('WifiDeviceConnection-SH');

const canHandle = ({ namespace }: DeviceIdentifier) => namespace === OrvelSolvyDeviceType;

const UNASKED: ConnectionStatus = { status: 'Connected' };

/**
 * Reports the bedside device's status. The service is asked when a sync starts to fetch data, and
 * when the network returns. Until then the device counts as connected, unless the phone is offline.
 * If there are several, the one that was last asked about is followed.
 */
export function initializeWifiConnectionStatusProvider(
  registerOnDataPropagationStart: (step: () => void) => void,
): void {
  const latest = new BehaviorSubject<ConnectionStatus>(UNASKED);
  let followed: DeviceIdentifier | undefined;

  async function update() {
    if (!followed) {
      latest.next(UNASKED);
      log.info('skip updating wifi device connection status because no wifi device is registered');
      return;
    }

    const status = await getWifiDeviceConnectionStatus(followed);
    log.info(`successfully queried the latest connection status - ${status}`);
    latest.next({ status });
    log.info(`successfully updated the latest connection status to '${status}'`);
  }

  registerOnDataPropagationStart(() => void update());
  followNetworkStatus(({ isInternetReachable }) => {
    // Without a network, the status can't be known.
    if (!isInternetReachable) latest.next({ status: 'PhoneOffline' });
    else if (latest.value.status === 'PhoneOffline') void update();
  });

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
