import { logFailure } from '#onboarding/progress';
import { RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'phoneModelWarningShown';

/** What the storage has refused. Forgotten, it would bring the warning straight back. */
let unstored: boolean | undefined;

export async function hasSeenPhoneModelWarning(): Promise<boolean> {
  return unstored ?? (await RivuzePersistentStorage.getItem(KEY)) === 'true';
}

/** It never rejects. */
export async function setHasSeenPhoneModelWarning(hasSeen: boolean): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(KEY, String(hasSeen));
    unstored = undefined;
  } catch (error) {
    unstored = hasSeen;
    logFailure('Noting the phone warning')(error);
  }
}
