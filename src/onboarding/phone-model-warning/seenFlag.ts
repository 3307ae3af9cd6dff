import { logFailure } from '#onboarding/progress';
import { RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'phoneModelWarningShown';

/** The flag if the storage has refused it. Otherwise the warning would return at once. */
let unstored: boolean | undefined;

export async function hasSeenPhoneModelWarning(): Promise<boolean> {
  return unstored ?? (await RivuzePersistentStorage.getItem(KEY)) === 'true';
}

/** Notes whether the warning was seen. It never rejects. */
export async function setHasSeenPhoneModelWarning(hasSeen: boolean): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(KEY, String(hasSeen));
    unstored = undefined;
  } catch (error) {
    unstored = hasSeen;
    logFailure('Noting the phone warning')(error);
  }
}
