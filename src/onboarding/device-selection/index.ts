export { createWorkflow } from './createWorkflow';
export { deviceSelectionRestoreSettings } from './restoreSettings';
