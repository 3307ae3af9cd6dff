export {
  ExternalWebContent,
  openExternalWebContentWithMetrics,
  subscribeBrowserClosedEvent,
} from './externalWebContent';
export { getLastInteraction, logUserInteraction, type UserInteraction } from './lastInteraction';
export { recordActiveUserInteraction } from './recordActiveUserInteraction';
export { registerAppStateInteractions } from './registerAppStateInteractions';
export {
  getTELVOSyncInformation,
  isTELVOSyncInformation,
  removeTELVOSyncInformation,
  setTELVOSyncInformation,
} from './telvoSyncInformation';
