// Follows a night from the band's sync until the service has finished it.

export { initializeMessage, recalculationErrorSeenMessage, uIUpdateMessage } from './messages';
export { nightsInProcess } from './nights/nightsInProcess';
export { noteEditedNight } from './nights/nightsToFollow';
export type { SheepSpinnerState } from './SheepSpinnerState';
export { sleepSheepManager } from './sleepSheepManager';
export {
  useDebugControlSyncState,
  useIsTodayExpected,
  useNightInProcess,
  useSleepSheepManagerState,
} from './useSheepState';

// Functions that start-up and the sync call.
export { forgetProcessing } from './forgetProcessing';
export { initializeBivoSleepData } from './initializeBivoSleepData';
export { updateSleepAfterSync } from './updateSleepAfterSync';
