import type { PageHandle } from '#core/navigation';
import {
  clearOobeSavedProfileWithPerson,
  forgetOobeRun,
  mayMove,
  oobeNavigate,
} from '#onboarding/progress';
import { type Person, Persons } from '#platform/persons';

import type { PersonChoice } from '../persons/PersonChoice';
import { ProfilePrimerStorageHelper } from '../profile/ProfilePrimerStorageHelper';

/** Opens the profile pages. `known` is the account's person whom the choice means, if any. */
export async function handOnChoice(
  page: PageHandle,
  choice: PersonChoice,
  known?: Person,
): Promise<void> {
  if (known?.id !== (await Persons.getCurrentPersonId())) {
    // What was entered for somebody else goes, but not for a move that will be refused.
    if (!(await mayMove())) return;
    await forgetOobeRun();
    await clearOobeSavedProfileWithPerson();
  }

  const isNewcomer = known === undefined;
  await ProfilePrimerStorageHelper.setShouldRestoreProfilePrimerPage(isNewcomer);
  const next = isNewcomer ? 'ProfilePrimer' : 'Birthday';
  await oobeNavigate(page, 'ProfileSelection', next, undefined, choice);
}
