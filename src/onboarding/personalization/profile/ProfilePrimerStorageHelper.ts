import { RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'oobe:shouldRestoreProfilePrimerPage';

/**
 * Stores whether the primer was shown before the birthday page. Each choice of a person replaces
 * it.
 */
export const ProfilePrimerStorageHelper = {
  async shouldRestoreProfilePrimerPage(): Promise<boolean> {
    return (await RivuzePersistentStorage.getItem(KEY)) === 'true';
  },

  async setShouldRestoreProfilePrimerPage(shouldRestore: boolean): Promise<void> {
    await RivuzePersistentStorage.setItem(KEY, String(shouldRestore));
  },
};
