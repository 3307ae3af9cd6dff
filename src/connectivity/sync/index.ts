export { initializeSyncManager, UISyncInitializationError } from './initializeSyncManager';
export { initializeSyncStateObserver } from './observers/initializeSyncStateObserver';
export { syncBeforePersonChange } from './syncBeforePersonChange';
export { syncBeforeRemoval } from './syncBeforeRemoval';
export { SyncSpinner } from './SyncSpinner';

// The stages of a sync, for code that has something to do in one of them.
export {
  UiSyncEventBusEventReceivable,
  UiSyncEventBusEventSignal,
  UiSyncEventBusState,
  type UiSyncActor,
  type UiSyncSignal,
} from './bus/busEvents';
export { OrvelUiSyncEventBus, registerOnDataPropagationStart } from './bus/OrvelUiSyncEventBus';
export { startUiSyncEventBusMetricsStateMachine } from './bus/stageMetrics';

// What shows when the band is away.
export { shouldShowAccessoryNotConnectedExperience } from './errors/accessoryNotConnectedExperience';
export { determineNextSyncErrorAssumingDisconnectedAccessory } from './errors/determineNextSyncError';

// The last sync, for the device card and the home page's header.
export {
  getFirstTimeSunsetSimulationTooltip,
  setFirstTimeDeviceCardTooltip,
} from './last-sync/deviceCardTooltip';
export { formatLastSync } from './last-sync/formatLastSync';
export { SettingsCardLastSyncStatus } from './last-sync/SettingsCardLastSyncStatus';
export { useLastSyncTimeString } from './last-sync/useLastSyncTimeString';

// Functions to build another state machine like the sync's.
export {
  createDiagnosticChannel,
  listMetricValues,
  type DiagnosticChannel,
  type SyncMetrics,
} from './runtime/diagnostics';
export { getStateManagerCreator, type EffectContext } from './runtime/getStateManagerCreator';
