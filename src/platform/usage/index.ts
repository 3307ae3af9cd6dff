// The times when the application is used:
export { getLastInteraction } from './lastInteraction';
export { registerAppStateInteractions } from './registerAppStateInteractions';

// Web pages in the phone's browser over the application:
export { openExternalWebContentWithMetrics } from './externalWebContent';

// The last sync with the health data service:
export { getTELVOSyncInformation, removeTELVOSyncInformation } from './telvoSyncInformation';
