export { createWorkflow } from './createWorkflow';
export { finishSetupRestoreSettings } from './restoreSettings';
