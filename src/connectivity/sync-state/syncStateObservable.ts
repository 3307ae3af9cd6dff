import { useSyncExternalStore } from 'react';
import { BehaviorSubject, type Observable } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { initialUISyncState, shouldSyncSpinnerShowing, type UISyncState } from './UISyncState';

const syncState = new BehaviorSubject<UISyncState | undefined>(undefined);

/** Replays the latest state to each subscriber: undefined until the manager has published one. */
export const getSyncStateObservable = (): Observable<UISyncState | undefined> => syncState;

export const onChangeForSyncStateObservable = (state: UISyncState): void => syncState.next(state);

/** Before there is a manager, nothing syncs. */
export function useSyncState(): UISyncState {
  const [state = initialUISyncState] = useBehaviorSubject(syncState);
  return state;
}

function subscribe(redraw: () => void): () => void {
  const subscription = syncState.subscribe(redraw);
  return () => subscription.unsubscribe();
}

/** Draws again only as a sync begins and ends, and not with each of its steps. */
export function useIsSyncing(): boolean {
  return useSyncExternalStore(subscribe, () => shouldSyncSpinnerShowing(syncState.getValue()));
}

export function useUISyncManager(): { uiSyncState: UISyncState } {
  return { uiSyncState: useSyncState() };
}
