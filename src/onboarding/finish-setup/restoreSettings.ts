import { restoreAlone, WorkflowName } from '#onboarding/progress';

/** Who has passed every earlier step lands here. */
export const finishSetupRestoreSettings = [
  restoreAlone(WorkflowName.finishSetup, async () => true),
];
