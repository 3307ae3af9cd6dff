// From the band to the finished night.

export {
  initializeMessage,
  SleepEditErrorType,
  uIUpdateMessage,
  type SleepSheepMessage,
} from './messages';
export { nightsInProcess, useNightInProcess } from './nights/nightsInProcess';
export { noteEditedNight, type NightInProcess } from './nights/unfinishedNights';
export type { SheepSpinnerState } from './SheepSpinnerState';
export { sleepSheepManager } from './sleepSheepManager';
export { useDebugControlSyncState, useSleepSheepManagerState } from './useSheepState';

// For start-up and the sync.
export { forgetProcessing } from './forgetProcessing';
export { initializeBivoSleepData } from './initializeBivoSleepData';
export { updateSleepAfterSync } from './updateSleepAfterSync';
