import {
  removeHasUserSkippedStoredAccessoryPairing,
  unpairStoredAccessory,
} from '#connectivity/accessory';
import type { DeviceIdentifier } from '#connectivity/devices';
import { setHasUserCompletedLastOobe, setSkipOobeStatus } from '#connectivity/onboarding-status';
import { describeError, Log } from '#platform/utilities';

import { loadOta } from './lazyRooms';
import { navigateToOOBE } from './navigateToOOBE';
import { navigateToOobeStart } from './startRoute';

/** Takes the device's progress back to its first state. Person, profile and chosen device stay. */
export async function oobeResetDevice(): Promise<void> {
  await Promise.all([
    removeHasUserSkippedStoredAccessoryPairing(),
    setSkipOobeStatus(false),
    loadOta().then((ota) => ota.setOptionalOtaAccepted(false)),
    setHasUserCompletedLastOobe(false),
  ]);
  (await loadOta()).oobeOtaManager.reset();
}

export async function oobeResetAndDeregisterDevice(
  substitution: { two_word_device_name: string },
  device: DeviceIdentifier,
): Promise<void> {
  const { deregisterDevice } = await import('#connectivity/removal');
  await Promise.all([
    oobeResetDevice(),
    deregisterDevice(substitution.two_word_device_name, device),
  ]);
}

/** A failure is shown as a toast, and the person stays where they are. */
export async function navigateToDeviceSelection(): Promise<void> {
  try {
    await oobeResetDevice();
    await navigateToOOBE('RESET');
  } catch (error) {
    Log.error('OOBEResetDevice', `Failed to reset OOBE: ${describeError(error)}`);
    (await import('./showResetFailure')).showResetFailure();
  }
}

/** Lets go of the band, and leads back to its pairing. After a failure the page stays. */
export async function oobeNavigateResetAccessory(): Promise<void> {
  await Promise.all([oobeResetDevice(), unpairStoredAccessory()]);
  navigateToOobeStart();
}
