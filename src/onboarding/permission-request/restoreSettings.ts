import { restoreAloneIfLastVisited, WorkflowName } from '#onboarding/progress';

export const permissionRequestRestoreSettings = [
  restoreAloneIfLastVisited(WorkflowName.permissionRequest, 'PermissionRequestWorkflow'),
];
