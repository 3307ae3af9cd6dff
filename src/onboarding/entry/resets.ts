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

/** From now on a start goes on with onboarding. Only a band that has come or gone is a reason. */
export async function reopenOnboarding(): Promise<void> {
  await Promise.all([setSkipOobeStatus(false), setHasUserCompletedLastOobe(false)]);
}

async function resetProgress(): Promise<void> {
  const { oobeOtaManager, setOptionalOtaAccepted } = await loadOta();
  await Promise.all([removeHasUserSkippedStoredAccessoryPairing(), setOptionalOtaAccepted(false)]);
  oobeOtaManager.reset();
}

/** Takes the device's progress back to its first state. Person, profile and chosen device stay. */
export async function oobeResetDevice(): Promise<void> {
  await Promise.all([resetProgress(), reopenOnboarding()]);
}

async function isAnotherLeft({ identifier }: DeviceIdentifier): Promise<boolean> {
  const { getPairedDevices } = await import('#connectivity/devices');
  return (await getPairedDevices()).some((device) => device.identifier !== identifier);
}

/**
 * Rejects if the device wasn't removed, which can take longer than anybody waits: see `onSlow`.
 * Then home and the device stay as they are. Who has another device comes back to home, also if
 * they set up no new one.
 */
export async function oobeResetAndDeregisterDevice(
  substitution: { two_word_device_name: string },
  device: DeviceIdentifier,
  onSlow?: () => void,
): Promise<void> {
  const { deregisterDevice } = await import('#connectivity/removal');
  await deregisterDevice(substitution.two_word_device_name, device, { onSlow });
  // The device is gone, and a second removal would find none.
  const reset = async () => ((await isAnotherLeft(device)) ? resetProgress() : oobeResetDevice());
  await reset().catch(logResetFailure);
}

function logResetFailure(error: unknown): void {
  Log.error('OOBEResetDevice', `Failed to reset OOBE: ${describeError(error)}`);
}

/** A failure is shown as a toast, and the person stays where they are. */
export async function navigateToDeviceSelection(): Promise<void> {
  try {
    await navigateToOOBE('RESET');
  } catch (error) {
    logResetFailure(error);
    (await import('./showResetFailure')).showResetFailure();
  }
}

/** Lets go of the band, and leads back to its pairing. After a failure the page stays. */
export async function oobeNavigateResetAccessory(): Promise<void> {
  await unpairStoredAccessory();
  await oobeResetDevice();
  navigateToOobeStart();
}
