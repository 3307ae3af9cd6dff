// From the band to the finished night.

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

// For start-up and the sync.
export { forgetProcessing } from './forgetProcessing';
export { initializeBivoSleepData } from './initializeBivoSleepData';
export { updateSleepAfterSync } from './updateSleepAfterSync';
