import * as v from 'valibot';

import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

export const PAIRING_TUTORIAL_STORAGE_KEY = 'OobePairingTutorialSeen';

export async function shouldShowPairingTutorialPage(): Promise<boolean> {
  if (await hasUserSkippedStoredAccessoryPairing()) return false;
  return !(await readStoredJson(PAIRING_TUTORIAL_STORAGE_KEY, v.unknown()));
}

export function savePairingTutorialSeen(): Promise<void> {
  return RivuzePersistentStorage.setItem(PAIRING_TUTORIAL_STORAGE_KEY, JSON.stringify(true));
}
