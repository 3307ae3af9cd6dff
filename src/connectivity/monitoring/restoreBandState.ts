import { restoreStoredAccessory } from '#connectivity/accessory';
import { initializeDeviceCapabilities } from '#connectivity/devices';
import { LiveFitnessDataCapabilities } from '#connectivity/live-fitness';

import { checkSession } from './session/sessionStatus';

/** After a new sign-in the store knows nothing of the band, and no event will come to tell it. */
export async function restoreBandState(): Promise<void> {
  const band = await restoreStoredAccessory();
  await Promise.all([
    initializeDeviceCapabilities(),
    band && checkSession(band),
    band && LiveFitnessDataCapabilities.initialize(),
  ]);
}
