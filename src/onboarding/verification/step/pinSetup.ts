import { getPinSetupCompleted, isPinFeatureEnabled } from '#identity/privacy-common';
import { hasSetupWorkflow, logFailure, WorkflowName } from '#onboarding/progress';
import { executeWithTimeout, FetchConsts } from '#platform/utilities';

import { verificationDurations } from '../durations';

/** Whether people get a PIN here. Without an answer soon, they can set one later, on home. */
export async function usesPin(): Promise<boolean> {
  if (!hasSetupWorkflow(WorkflowName.pinSetup)) return false;
  return executeWithTimeout(isPinFeatureEnabled, FetchConsts.DEFAULT_TIMEOUT).catch(() => false);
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
