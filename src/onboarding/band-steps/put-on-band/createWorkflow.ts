/*
 * Makes the put-on workflow out of a single placeholder, and has it restored alone if it was
 * visited last.
 */
import { createPlaceholderWorkflow } from '#onboarding/frame';
import { restoreAloneIfLastVisited, WorkflowName } from '#onboarding/progress';

export const createWorkflow = createPlaceholderWorkflow(WorkflowName.putOnBand, 'Wrist');
export const putOnBandRestoreSettings = [restoreAloneIfLastVisited(WorkflowName.putOnBand)];
