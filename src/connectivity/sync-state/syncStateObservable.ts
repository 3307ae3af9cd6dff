import { useSyncExternalStore } from 'react';
import { BehaviorSubject, type Observable } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { initialUISyncState, shouldSyncSpinnerShowing, type UISyncState } from './UISyncState';

const syncState = new BehaviorSubject<UISyncState | undefined>(undefined);

/**
 * Emits the latest state to each subscriber. It's undefined until the manager has published one.
 */
export const getSyncStateObservable = (): Observable<UISyncState | undefined> => syncState;

export const onChangeForSyncStateObservable = (state: UISyncState): void => syncState.next(state);

/** The state of the sync. Before there is a manager, nothing syncs. */
export function useSyncState(): UISyncState {
  const [state = initialUISyncState] = useBehaviorSubject(syncState);
  return state;
}

function subscribe(redraw: () => void): () => void {
  const subscription = syncState.subscribe(redraw);
  return () => subscription.unsubscribe();
}

/**
 * Whether a sync is running. The component is redrawn only when that changes, and not at each step.
 */
export function useIsSyncing(): boolean {
  return useSyncExternalStore(subscribe, () => shouldSyncSpinnerShowing(syncState.getValue()));
}

export function useUISyncManager(): { uiSyncState: UISyncState } {
  return { uiSyncState: useSyncState() };
}
