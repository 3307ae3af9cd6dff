export { openExternalWebContentWithMetrics } from './externalWebContent';
export { getLastInteraction } from './lastInteraction';
export { registerAppStateInteractions } from './registerAppStateInteractions';
export { getTELVOSyncInformation, removeTELVOSyncInformation } from './telvoSyncInformation';
