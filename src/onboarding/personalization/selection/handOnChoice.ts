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
 * The current person's pages begin with what the service knows. Anybody else has yet to prove who
 * they are: theirs tell nothing, and what they begin with takes the place of nothing.
 */
async function stageKnownProfile({ id }: Person): Promise<void> {
  if ((await Persons.getCurrentPersonId()) !== id) return;

  const fetchUserProfile = await loadFetchUserProfile();
  const profile = await timeout(fetchUserProfile(), PROFILE_LIMIT_MS);
  if (Object.values(profile).some((value) => value != null)) await saveOobeProfile(profile);
}

/** Opens the profile pages. `known` is the account's person whom the choice means, if any. */
export async function handOnChoice(
  page: PageHandle,
  choice: PersonChoice,
  known?: Person,
): Promise<void> {
  if (known?.id !== (await getOnboardingPersonId())) {
    // What was entered for somebody else goes, but not for a move that will be refused.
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
