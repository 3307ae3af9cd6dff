import { getChosenDeviceName, restoreAlone, WorkflowName } from '#onboarding/progress';

export const deviceSelectionRestoreSettings = [
  restoreAlone(WorkflowName.deviceSelection, async () => (await getChosenDeviceName()) === null),
];
