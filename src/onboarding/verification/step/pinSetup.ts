import { getPinSetupCompleted, isPinFeatureEnabled } from '#identity/privacy-common';
import { hasSetupWorkflow, logFailure, WorkflowName } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { verificationDurations } from '../durations';

export async function usesPin(): Promise<boolean> {
  return hasSetupWorkflow(WorkflowName.pinSetup) && (await isPinFeatureEnabled());
}

/**
 * Whether a person who has just proved their identity has to set up a PIN. If that can't be found
 * out, they can do it later, on home.
 */
export async function hasToSetUpPin(): Promise<boolean> {
  const answer = await executeWithTimeout(
    async () => (await usesPin()) && !(await getPinSetupCompleted()),
    verificationDurations.pinAnswerLimit,
  ).catch(logFailure('Asking whether to set up a PIN'));
  return answer ?? false;
}
