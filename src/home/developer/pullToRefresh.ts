import { pullToRefreshMessage, registerForSyncManager } from '#connectivity/sync-state';

/** Starts a sync as a pull does. Every feed that shows refreshes at its end. */
export function pullToRefresh(): void {
  registerForSyncManager((manager) => manager.send(pullToRefreshMessage(Date.now())));
}
