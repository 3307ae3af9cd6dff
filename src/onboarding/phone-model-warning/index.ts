export { createWorkflow } from './createWorkflow';
export { phoneModelWarningRestoreSettings } from './restoreSettings';
