import { RivuzePersistentStorage } from '#platform/utilities';

const SKIPPED_KEY = 'HasUserSkippedStoredAccessoryPairing';

/** Stored together with a band: people who have one haven't skipped pairing. */
export const NOT_SKIPPED_ENTRY = { [SKIPPED_KEY]: 'false' };

/** Whether the person chose to go through onboarding without a band. */
export async function hasUserSkippedStoredAccessoryPairing(): Promise<boolean> {
  return (await RivuzePersistentStorage.getItem(SKIPPED_KEY)) === 'true';
}

export function setHasUserSkippedStoredAccessoryPairing(hasSkipped: boolean): Promise<void> {
  return RivuzePersistentStorage.setItem(SKIPPED_KEY, String(hasSkipped));
}

export function removeHasUserSkippedStoredAccessoryPairing(): Promise<void> {
  return RivuzePersistentStorage.removeItem(SKIPPED_KEY);
}
