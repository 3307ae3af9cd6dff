export { createWorkflow } from './createWorkflow';
export { permissionRequestRestoreSettings } from './restoreSettings';
