// What starts a sync, and what the application's coming and going does to one.

import { isIdle } from './IsSyncingHandler';
import { resetState, type SyncCause, type SyncState, type Update } from './SyncState';

function startSync(state: SyncState, cause: SyncCause, timestamp: number): SyncState {
  return { ...state, nextExpectedStep: 'DeviceSync', lastSyncTriggerTime: { cause, timestamp } };
}

export function onTrigger(state: SyncState, cause: SyncCause, timestamp: number): Update {
  if (state.appVisibilityState !== 'foreground' || !isIdle(state)) return { state };

  // Who pulls wants all that is new, features too.
  const isRefreshingTreatments = state.isRefreshingTreatments || cause === 'PULL_TO_REFRESH';
  return { state: { ...startSync(state, cause, timestamp), isRefreshingTreatments } };
}

export function onForegrounded(state: SyncState, timestamp: number): Update {
  const visible: SyncState =
    state.appVisibilityState === 'foreground'
      ? state
      : { ...state, appVisibilityState: 'foreground' };
  if (!isIdle(state)) return { state: visible };

  const started = startSync(visible, 'APP_FOREGROUNDED', timestamp);
  return { state: { ...started, lastAppForegroundTime: timestamp } };
}

/** An unanswered request is given up: its answer would be dropped, and awaited for ever. */
export function onBackgrounded(state: SyncState): Update {
  if (state.appVisibilityState === 'background') return { state };

  const kept = state.nextExpectedStep === 'DeviceSync' ? resetState(state) : state;
  return { state: { ...kept, appVisibilityState: 'background' } };
}
