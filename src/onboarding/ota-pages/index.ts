export { createWorkflow } from './createWorkflow';
export { getBulletTextsForSuggestRebootBottomSheet } from './deviceContent';
export { SuggestFactoryResetView } from './views/SuggestFactoryResetView';
