// Remembers a band before it's linked. A linked band doesn't show up in a scan, so it could never
// be found again if the attempt or the application were stopped before it's stored.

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
