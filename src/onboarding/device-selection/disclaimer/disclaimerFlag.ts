import * as v from 'valibot';

import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { isStoreBuild, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const disclaimerStorageKey = 'OOBEDisclaimerAccepted';

/** The disclaimer is for those who test a build before its release. */
export async function shouldShowDisclaimerPage(): Promise<boolean> {
  if (isStoreBuild()) return false;

  const [accepted, hasSkipped] = await Promise.all([
    readStoredJson(disclaimerStorageKey, v.unknown()),
    hasUserSkippedStoredAccessoryPairing(),
  ]);
  return !accepted && !hasSkipped;
}

export function acceptDisclaimer(): Promise<void> {
  return RivuzePersistentStorage.setItem(disclaimerStorageKey, JSON.stringify(true));
}
