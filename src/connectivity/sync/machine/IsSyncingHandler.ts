/*
 * Derives what the interface shows as syncing from the machine's state. The value is built anew
 * for each message, flattened into a list and compared entry by entry with the previous one, which
 * decides whether the old object is handed back.
 */
import {
  dataPipelineUpstreamActivity,
  deviceSyncActivity,
  expectingActivities,
  notSyncing,
  uiUpdateActivity,
  type IsSyncing,
  type SyncActivity,
  type UISyncMessage,
  type UISyncState,
} from '#connectivity/sync-state';

import { isFollowUp, type SyncState } from './SyncState';

function createIsSyncingState(state: SyncState): IsSyncing {
  const { nextExpectedStep: step, deviceSyncRequestState, uiUpdateInProgress } = state;
  const activities: SyncActivity[] = [];
  if (deviceSyncRequestState.type === 'DeviceSyncRequested') activities.push(deviceSyncActivity);
  if (step === 'DataPipelineBackgroundWork') activities.push(dataPipelineUpstreamActivity);
  if (uiUpdateInProgress) activities.push(uiUpdateActivity);
  if (step !== 'None') activities.push(expectingActivities[step]);

  const [first, ...others] = activities;
  if (!first) return notSyncing;
  // A follow-up sync is silent only up to its page update; from then on it shows like the others.
  const isSilent = isFollowUp(state) && step !== 'UIUpdate' && !uiUpdateInProgress;
  return { type: 'Syncing', activity: [first, ...others], isSilent };
}

function partsOf(isSyncing: IsSyncing): readonly unknown[] {
  return isSyncing.type === 'Syncing' ? [isSyncing.isSilent, ...isSyncing.activity] : [];
}

/**
 * Keeps the same object while the activities are the same, so that no screen is redrawn needlessly.
 */
export function updateUISyncState(
  before: UISyncState,
  _message: UISyncMessage,
  state: SyncState,
): { state: UISyncState } {
  const isSyncing = createIsSyncingState(state);
  const [were, are] = [partsOf(before.isSyncing), partsOf(isSyncing)];
  // The lengths are compared first, as `every` is true for an empty list and would miss entries
  // added at the end.
  const isSame = were.length === are.length && were.every((one, index) => one === are[index]);
  return { state: isSame ? before : { isSyncing } };
}
