import type { PageHandle } from '#core/navigation';
import { getPinSetupCompleted } from '#identity/privacy-common';
import { getChosenPerson, logFailure, oobeNavigate, WorkflowName } from '#onboarding/progress';
import { initiatePrivacyVerification, usesPin } from '#onboarding/verification';

import { showServiceErrorToast } from '../persons/failures';
import { personalizationController } from '../persons/personalizationController';

const PAGE = 'Sex';

/** Leads from the last profile page to the way in which this person proves who they are. */
export async function leaveProfile(page: PageHandle): Promise<void> {
  const registered = await personalizationController.getRegisteredPerson();
  if (registered.resultType !== 'SuccessfulGetRegisteredPerson') {
    // The account has lost the person meanwhile, so somebody has to be chosen again.
    showServiceErrorToast();
    page.popToTop();
    return;
  }

  // The phone knows of the current person's PIN alone.
  if (!(await getChosenPerson()) && (await getPinSetupCompleted())) {
    await oobeNavigate(page, PAGE, WorkflowName.deviceSelection, { type: 'ClearBackStack' });
    return;
  }

  const mayUsePin = await usesPin();
  if (!page.isFocused()) return;
  // It shows its failures itself.
  await initiatePrivacyVerification(PAGE, page, registered.person, mayUsePin).catch(
    logFailure('Starting verification'),
  );
}
