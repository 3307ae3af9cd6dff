import type { PageHandle } from '#core/navigation';
import { loadFetchUserProfile } from '#identity/profile';
import {
  clearOobeSavedProfile,
  forgetOobeRun,
  getOnboardingPersonId,
  getOobeSavedProfile,
  logFailure,
  mayMove,
  oobeNavigate,
  saveOobeProfile,
} from '#onboarding/progress';
import { type Person, Persons } from '#platform/persons';
import { timeout } from '#platform/utilities';

import type { PersonChoice } from '../persons/PersonChoice';
import { ProfilePrimerStorageHelper } from '../profile/ProfilePrimerStorageHelper';

const PROFILE_LIMIT_MS = 3000;

/**
 * Fills the profile pages with the service's data, if this is the current person. Other people
 * haven't proved their identity yet, so nothing is filled in, and suggested values don't replace
 * their own.
 */
async function stageKnownProfile({ id }: Person): Promise<void> {
  if ((await Persons.getCurrentPersonId()) !== id) return;

  const fetchUserProfile = await loadFetchUserProfile();
  const profile = await timeout(fetchUserProfile(), PROFILE_LIMIT_MS);
  if (Object.values(profile).some((value) => value != null)) await saveOobeProfile(profile);
}

/** Opens the profile pages. `known` is the chosen person, if they are on the account already. */
export async function handOnChoice(
  page: PageHandle,
  choice: PersonChoice,
  known?: Person,
): Promise<void> {
  if (known?.id !== (await getOnboardingPersonId())) {
    // Data that were entered for somebody else are deleted, but only if the next page can open.
    if (!(await mayMove())) return;
    await forgetOobeRun();
    await clearOobeSavedProfile();
  }
  if (known && !(await getOobeSavedProfile())) {
    await stageKnownProfile(known).catch(logFailure('Reading the known profile'));
  }

  const isNewcomer = known === undefined;
  await ProfilePrimerStorageHelper.setShouldRestoreProfilePrimerPage(isNewcomer);
  const next = isNewcomer ? 'ProfilePrimer' : 'Birthday';
  await oobeNavigate(page, 'ProfileSelection', next, undefined, choice);
}
