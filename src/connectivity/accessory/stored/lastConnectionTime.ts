import * as v from 'valibot';

import type { Accessory } from '#native';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const keyOf = ({ identifier }: Accessory) => `LastSyncTime${identifier}`;

/**
 * When the band last connected, in milliseconds since the epoch. Null before its first connection.
 */
export function getLastConnectionTime(accessory: Accessory): Promise<number | null> {
  return readStoredJson(keyOf(accessory), v.number());
}

export function setLastConnectionTime(accessory: Accessory, epochMillis: number): Promise<void> {
  return RivuzePersistentStorage.setItem(keyOf(accessory), String(epochMillis));
}

export function removeLastConnectionTime(accessory: Accessory): Promise<void> {
  return RivuzePersistentStorage.removeItem(keyOf(accessory));
}
