import type { PageHandle } from '#core/navigation';
import { getPinSetupCompleted } from '#identity/privacy-common';
import { getChosenPerson, logFailure, oobeNavigate, WorkflowName } from '#onboarding/progress';
import { initiatePrivacyVerification, usesPin } from '#onboarding/verification';

import { showServiceErrorToast } from '../persons/failures';
import { personalizationController } from '../persons/personalizationController';

const PAGE = 'Sex';

/** Opens the page on which this person has to prove their identity, after the last profile page. */
export async function leaveProfile(page: PageHandle): Promise<void> {
  const registered = await personalizationController.getRegisteredPerson();
  if (registered.resultType !== 'SuccessfulGetRegisteredPerson') {
    // The person was removed from the account meanwhile, so somebody has to be chosen again.
    showServiceErrorToast();
    page.popToTop();
    return;
  }

  // This is only for the current person, as the phone doesn't know about other people's PINs.
  if (!(await getChosenPerson()) && (await getPinSetupCompleted())) {
    await oobeNavigate(page, PAGE, WorkflowName.deviceSelection, { type: 'ClearBackStack' });
    return;
  }

  const mayUsePin = await usesPin();
  if (!page.isFocused()) return;
  // This shows its failures itself.
  await initiatePrivacyVerification(PAGE, page, registered.person, mayUsePin).catch(
    logFailure('Starting verification'),
  );
}
