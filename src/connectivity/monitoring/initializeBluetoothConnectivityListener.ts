import {
  addAccessoryStorageObserver,
  addConnectivityEventListener,
  Connectivity,
  restoreStoredAccessory,
} from '#connectivity/accessory';

import { connectivityEventListener } from './events/connectivityEventListener';
import { newBandObserver } from './getToKnowBand';
import { logFailureOf } from './log';
import { initializeAccessoryDeviceMonitoring } from './session/deviceMonitoring';

/**
 * Processes the band's present status, as it may have connected or disconnected before anybody
 * listened.
 */
async function replayStatus() {
  const accessory = await restoreStoredAccessory();
  if (!accessory) return;

  const payloadValue = await Connectivity.getAccessoryStatus(accessory);
  if (payloadValue !== 'Connected' && payloadValue !== 'Disconnected') return;

  // This isn't awaited, as it asks the band, and start-up must not wait for that.
  void connectivityEventListener({ payloadType: 'SessionEvent', accessory, payloadValue });
}

/** Starts everything that follows the band while the application runs. Call it once. */
export async function initializeBluetoothConnectivityListener(): Promise<void> {
  addConnectivityEventListener((event) => void connectivityEventListener(event));
  addAccessoryStorageObserver(newBandObserver);

  await logFailureOf('replayStatus', replayStatus);
  initializeAccessoryDeviceMonitoring();
}
