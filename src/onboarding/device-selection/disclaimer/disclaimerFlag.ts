import * as v from 'valibot';

import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { isStoreBuild, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const disclaimerStorageKey = 'OOBEDisclaimerAccepted';

/** Whether to show the disclaimer. It's for people who test a build before its release. */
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
