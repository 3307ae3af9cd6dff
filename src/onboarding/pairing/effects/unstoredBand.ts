// A linked band no longer answers a scan. One that was linked but never stored, because the attempt
// was given up or the application was stopped, could never be found again. So it is noted first.

import { Connectivity, isStoredAccessory, type Accessory } from '#connectivity/accessory';
import { AccessorySchema } from '#native';
import { createSerialQueue, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'OobeUnstoredBand';

const inTurn = createSerialQueue();

export function noteUnstoredBand(band: Accessory): Promise<void> {
  return inTurn(() => RivuzePersistentStorage.setItem(KEY, JSON.stringify(band)));
}

export function forgetUnstoredBand(): Promise<void> {
  return inTurn(() => RivuzePersistentStorage.removeItem(KEY));
}

export function releaseUnstoredBand(): Promise<void> {
  return inTurn(async () => {
    const band = await readStoredJson(KEY, AccessorySchema);
    if (!band) return;
    if (!(await isStoredAccessory(band, 'OobePairing'))) await Connectivity.unlinkAccessory(band);
    await RivuzePersistentStorage.removeItem(KEY);
  });
}
