import { RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'oobe:shouldRestoreProfilePrimerPage';

/** Whether the way to the birthday led over the primer. Each choice of a person writes it anew. */
export const ProfilePrimerStorageHelper = {
  async shouldRestoreProfilePrimerPage(): Promise<boolean> {
    return (await RivuzePersistentStorage.getItem(KEY)) === 'true';
  },

  async setShouldRestoreProfilePrimerPage(shouldRestore: boolean): Promise<void> {
    await RivuzePersistentStorage.setItem(KEY, String(shouldRestore));
  },
};
