import {
  Connectivity,
  getAccessoryStatusAndUpdateStatum,
  getStoredAccessory,
  getStoredAccessoryFirmwareInformation,
  removeStoredAccessoryDeviceInforamtion,
  removeStoredAccessoryFirmwareInformation,
  setStoredAccessoryStatus,
} from '#connectivity/accessory';
import { LiveFitnessDataCapabilities } from '#connectivity/live-fitness';
import { initializeBluetoothConnectivityListener } from '#connectivity/monitoring';
import { initializeSyncStateObserver } from '#connectivity/sync';

import { runUnawaited } from '../runUnawaited';

/** Starts what handles the band. The first screen doesn't wait for it. */
export async function initializeAccessoryManagement(): Promise<void> {
  await initializeBluetoothConnectivityListener();
  await LiveFitnessDataCapabilities.initialize();
  initializeSyncStateObserver();

  const band = await getStoredAccessory();
  if (band) {
    runUnawaited('onShellReady', () => Connectivity.onShellReady(band));
    await getAccessoryStatusAndUpdateStatum(band);
    await getStoredAccessoryFirmwareInformation();
  } else {
    setStoredAccessoryStatus('Disconnected');
    await removeStoredAccessoryDeviceInforamtion();
    await removeStoredAccessoryFirmwareInformation();
  }
}
