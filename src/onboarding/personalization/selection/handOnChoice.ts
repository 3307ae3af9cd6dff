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

/** The pages begin with what the service knows. Without it, what they begin with isn't sent. */
async function stageKnownProfile({ id }: Person): Promise<void> {
  const currentPersonId = await Persons.getCurrentPersonId();
  // On somebody else's phone the profile is as private as home: their code comes first.
  if (currentPersonId !== null && currentPersonId !== id) return;

  const fetchUserProfile = await loadFetchUserProfile();
  const profile = await timeout(fetchUserProfile(id), PROFILE_LIMIT_MS);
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
