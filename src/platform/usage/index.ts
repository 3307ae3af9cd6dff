export { openExternalWebContentWithMetrics } from './externalWebContent';
export { getLastInteraction, logUserInteraction, type UserInteraction } from './lastInteraction';
export { registerAppStateInteractions } from './registerAppStateInteractions';
export {
  getTELVOSyncInformation,
  isTELVOSyncInformation,
  removeTELVOSyncInformation,
  setTELVOSyncInformation,
} from './telvoSyncInformation';
