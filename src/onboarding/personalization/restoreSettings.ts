import type { StagedUserProfile } from '#core/store';
import { getOnboardingPersonId, type PageRestoreSetting } from '#onboarding/progress';

import { ProfilePrimerStorageHelper } from './profile/ProfilePrimerStorageHelper';

/** The profile pages in their order, with the fields that each one saves. */
const PROFILE_PAGES: Record<string, (keyof StagedUserProfile)[]> = {
  Birthday: ['birthYear', 'birthMonth', 'birthDay'],
  Height: ['height'],
  Weight: ['weight'],
  Sex: ['sex'],
};

export const personRestoreSettings: PageRestoreSetting[] = [
  {
    async createPageRestoreAction() {
      const personId = await getOnboardingPersonId().catch(() => null);
      const pageKey = 'ProfileSelection';
      return personId
        ? { type: 'Push', pageKey, shouldStop: false }
        : { type: 'Replace', pageKey, shouldStop: true };
    },
  },
];

/** Restores all pages up to the first whose value is missing, so that the person can go back. */
export async function generateProfileRestoreSettings(
  profile: StagedUserProfile = {},
): Promise<PageRestoreSetting[]> {
  const hasPrimer = await ProfilePrimerStorageHelper.shouldRestoreProfilePrimerPage();
  const pages = hasPrimer ? { ProfilePrimer: [], ...PROFILE_PAGES } : PROFILE_PAGES;

  return Object.entries(pages).map(([pageKey, fields]) => {
    const shouldStop = fields.some((field) => profile[field] == null);
    return { createPageRestoreAction: async () => ({ type: 'Push', pageKey, shouldStop }) };
  });
}
