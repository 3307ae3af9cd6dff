export { createWorkflow } from './createWorkflow';
export { hasBedsideDevice } from './replacing/findDeviceToReplace';
export { deviceSelectionRestoreSettings } from './restoreSettings';
