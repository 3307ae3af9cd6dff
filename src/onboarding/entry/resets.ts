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

/** Makes the next start continue with onboarding. Only call it when a band was added or removed. */
export async function reopenOnboarding(): Promise<void> {
  await Promise.all([setSkipOobeStatus(false), setHasUserCompletedLastOobe(false)]);
}

async function resetProgress(): Promise<void> {
  const { oobeOtaManager, setOptionalOtaAccepted } = await loadOta();
  await Promise.all([removeHasUserSkippedStoredAccessoryPairing(), setOptionalOtaAccepted(false)]);
  oobeOtaManager.reset();
}

/**
 * Resets the progress of the device's set-up. The person, the profile and the chosen device stay.
 */
export async function oobeResetDevice(): Promise<void> {
  await Promise.all([resetProgress(), reopenOnboarding()]);
}

async function isAnotherLeft({ identifier }: DeviceIdentifier): Promise<boolean> {
  const { getPairedDevices } = await import('#connectivity/devices');
  return (await getPairedDevices()).some((device) => device.identifier !== identifier);
}

/**
 * Removes a device and resets its progress. Rejects if it wasn't removed, which may take longer
 * than anybody waits: see `onSlow`. In that case, nothing changes. People with another device can
 * return home, even if they don't set up a new one.
 */
export async function oobeResetAndDeregisterDevice(
  substitution: { two_word_device_name: string },
  device: DeviceIdentifier,
  onSlow?: () => void,
): Promise<void> {
  const { deregisterDevice } = await import('#connectivity/removal');
  await deregisterDevice(substitution.two_word_device_name, device, { onSlow });
  // A failure here is only logged, as the device is gone and another removal wouldn't find it.
  const reset = async () => ((await isAnotherLeft(device)) ? resetProgress() : oobeResetDevice());
  await reset().catch(logResetFailure);
}

function logResetFailure(error: unknown): void {
  Log.error('OOBEResetDevice', `Failed to reset OOBE: ${describeError(error)}`);
}

/** Leads to device selection. A failure is shown as a toast, and the page stays. */
export async function navigateToDeviceSelection(): Promise<void> {
  try {
    await navigateToOOBE('RESET');
  } catch (error) {
    logResetFailure(error);
    (await import('./showResetFailure')).showResetFailure();
  }
}

/** Disconnects the band, and leads back to its pairing. After a failure the page stays. */
export async function oobeNavigateResetAccessory(): Promise<void> {
  await unpairStoredAccessory();
  await oobeResetDevice();
  navigateToOobeStart();
}
