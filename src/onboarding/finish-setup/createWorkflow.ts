/*
 * Builds a placeholder for the finishing workflow, whose callback stores that the last onboarding
 * was completed.
 */
import { setHasUserCompletedLastOobe } from '#connectivity/onboarding-status';
import { createPlaceholderWorkflow } from '#onboarding/frame';
import { WorkflowName } from '#onboarding/progress';

export const createWorkflow = createPlaceholderWorkflow(
  WorkflowName.finishSetup,
  'Finish set-up',
  () => setHasUserCompletedLastOobe(true),
);
