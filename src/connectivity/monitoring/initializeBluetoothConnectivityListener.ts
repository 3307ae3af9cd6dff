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

/** The band may have connected, or gone, while nobody listened. */
async function replayStatus() {
  const accessory = await restoreStoredAccessory();
  if (!accessory) return;

  const payloadValue = await Connectivity.getAccessoryStatus(accessory);
  if (payloadValue !== 'Connected' && payloadValue !== 'Disconnected') return;

  // Not awaited: it asks the band, and start-up never waits for that.
  void connectivityEventListener({ payloadType: 'SessionEvent', accessory, payloadValue });
}

/** Starts all that follows the band for as long as the application lives. Call it once. */
export async function initializeBluetoothConnectivityListener(): Promise<void> {
  addConnectivityEventListener((event) => void connectivityEventListener(event));
  addAccessoryStorageObserver(newBandObserver);

  await logFailureOf('replayStatus', replayStatus);
  initializeAccessoryDeviceMonitoring();
}
