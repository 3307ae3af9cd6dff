import { createEducationWorkflow, createPutOnBandWorkflow } from '#onboarding/band-steps';
import { createWorkflow as createDeviceSelectionWorkflow } from '#onboarding/device-selection';
import { createWorkflow as createFinishSetupWorkflow } from '#onboarding/finish-setup';
import { createWorkflow as createOtaWorkflow } from '#onboarding/ota-pages';
import { createWorkflow as createPairingWorkflow } from '#onboarding/pairing';
import { createWorkflow as createPermissionRequestWorkflow } from '#onboarding/permission-request';
import { createWorkflow as createPhoneModelWarningWorkflow } from '#onboarding/phone-model-warning';
import { WorkflowName, type OobeWorkflowFactory } from '#onboarding/progress';

/** Onboarding's own workflows. Other domains add theirs through `setupWorkflows`. */
export const platformOobeWorkflows: Readonly<Record<string, OobeWorkflowFactory>> = {
  [WorkflowName.phoneModelWarning]: createPhoneModelWarningWorkflow,
  [WorkflowName.deviceSelection]: createDeviceSelectionWorkflow,
  [WorkflowName.pairing]: createPairingWorkflow,
  [WorkflowName.ota]: createOtaWorkflow,
  [WorkflowName.putOnBand]: createPutOnBandWorkflow,
  [WorkflowName.education]: createEducationWorkflow,
  [WorkflowName.permissionRequest]: createPermissionRequestWorkflow,
  [WorkflowName.finishSetup]: createFinishSetupWorkflow,
};
