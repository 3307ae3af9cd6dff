export {
  lastSyncErrorStringIdBehaviorSubject,
  useLastSyncErrorStringId,
  type LastSyncErrorStringId,
  type SyncErrorStringId,
} from './lastSyncError';
export * from './messages';
export {
  getTraceId,
  SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID,
  type DeviceSyncOutcome,
  type DeviceSyncResult,
  type ErrorRecord,
  type UISyncResult,
} from './results';
export {
  getSyncStateObservable,
  onChangeForSyncStateObservable,
  useIsSyncing,
  useSyncState,
  useUISyncManager,
} from './syncStateObservable';
export {
  registerForSyncManager,
  uiSyncLogTag,
  UISyncManagerRef,
  type StateManager,
  type UISyncManager,
} from './UISyncManagerRef';
export {
  dataPipelineUpstreamActivity,
  deviceSyncActivity,
  expectingActivities,
  initialUISyncState,
  notSyncing,
  shouldSyncSpinnerShowing,
  uiUpdateActivity,
  type IsSyncing,
  type SyncActivity,
  type SyncStep,
  type UISyncState,
} from './UISyncState';
export { UI_SYNC_SERVICE } from './UISyncStateMetrics';
export { waitForNotSyncing } from './waitForNotSyncing';
