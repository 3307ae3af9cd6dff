export { createWorkflow } from './createWorkflow';
