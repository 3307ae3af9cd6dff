import { restoreStoredAccessory } from '#connectivity/accessory';
import { initializeDeviceCapabilities } from '#connectivity/devices';
import { LiveFitnessDataCapabilities } from '#connectivity/live-fitness';

import { checkSession } from './session/sessionStatus';

/**
 * Restores the band's state after a new sign-in. The store knows nothing about the band then, and
 * no event will come.
 */
export async function restoreBandState(): Promise<void> {
  const band = await restoreStoredAccessory();
  await Promise.all([
    initializeDeviceCapabilities(),
    band && checkSession(band),
    band && LiveFitnessDataCapabilities.initialize(),
  ]);
}
