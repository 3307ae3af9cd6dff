import type { PageHandle } from '#core/navigation';
import { getPinSetupCompleted, isPinFeatureEnabled } from '#identity/privacy-common';
import { hasSetupWorkflow, logFailure, oobeNavigate, WorkflowName } from '#onboarding/progress';
import { initiatePrivacyVerification } from '#onboarding/verification';

import { showServiceErrorToast } from '../persons/failures';
import { personalizationController } from '../persons/personalizationController';

const PAGE = 'Sex';

/** Nothing for a person who is verified by a one-time code. */
async function findWorkflowInPlaceOfCode(): Promise<WorkflowName | undefined> {
  if (await getPinSetupCompleted()) return WorkflowName.deviceSelection;
  const usesPin = hasSetupWorkflow(WorkflowName.pinSetup) && (await isPinFeatureEnabled());
  return usesPin ? WorkflowName.pinSetup : undefined;
}

/** Leads from the last profile page to the way in which this person proves who they are. */
export async function leaveProfile(page: PageHandle): Promise<void> {
  const registered = await personalizationController.getRegisteredPerson();
  if (registered.resultType !== 'SuccessfulGetRegisteredPerson') {
    // The account has lost the person meanwhile, so somebody has to be chosen again.
    showServiceErrorToast();
    page.popToTop();
    return;
  }

  const workflow = await findWorkflowInPlaceOfCode();
  if (workflow) {
    await oobeNavigate(page, PAGE, workflow, { type: 'ClearBackStack' });
  } else if (page.isFocused()) {
    // It shows its failures itself.
    await initiatePrivacyVerification(PAGE, page, registered.person).catch(
      logFailure('Starting verification'),
    );
  }
}
