import { restoreAlone, WorkflowName } from '#onboarding/progress';

// A placeholder: no phone is warned yet.
export const phoneModelWarningRestoreSettings = [
  restoreAlone(WorkflowName.phoneModelWarning, async () => false),
];
