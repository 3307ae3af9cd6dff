import { restoreAlone, WorkflowName } from '#onboarding/progress';

/** The last step, for people who have completed all earlier ones. */
export const finishSetupRestoreSettings = [
  restoreAlone(WorkflowName.finishSetup, async () => true),
];
