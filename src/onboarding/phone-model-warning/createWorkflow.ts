import { createPlaceholderWorkflow } from '#onboarding/frame';
import { WorkflowName } from '#onboarding/progress';

export const createWorkflow = createPlaceholderWorkflow(
  WorkflowName.phoneModelWarning,
  'Phone warning',
);
