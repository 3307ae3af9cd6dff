// When somebody uses the application.
export { getLastInteraction } from './lastInteraction';
export { registerAppStateInteractions } from './registerAppStateInteractions';

// Web pages, in the browser that the phone opens over the application.
export { openExternalWebContentWithMetrics } from './externalWebContent';

// The last sync with the health data service.
export { getTELVOSyncInformation, removeTELVOSyncInformation } from './telvoSyncInformation';
