export { createWorkflow } from './createWorkflow';
export { SuggestFactoryResetView } from './views/SuggestFactoryResetView';
