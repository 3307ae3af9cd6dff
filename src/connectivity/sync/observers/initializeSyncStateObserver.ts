import { map, pairwise, type Subscription } from 'rxjs';

import { getSyncStateObservable, type UISyncState } from '#connectivity/sync-state';
import { HarmexMonitor, type HarmexState } from '#native';
import { createLogger } from '#platform/utilities';

interface SimpleSyncingState {
  syncing: boolean;
  activity: 'UISyncing' | 'DeviceSyncing' | 'Other';
}

const log = createLogger('harmexMonitor');

let subscription: Subscription | undefined;

function simplify(state: UISyncState | undefined): SimpleSyncingState {
  if (state?.isSyncing.type !== 'Syncing') return { syncing: false, activity: 'Other' };

  const types = new Set(state.isSyncing.activity.map(({ type }) => type));
  if (types.has('UIUpdateActivity')) return { syncing: true, activity: 'UISyncing' };
  return { syncing: true, activity: types.has('DeviceSyncActivity') ? 'DeviceSyncing' : 'Other' };
}

const post = (state: HarmexState) => HarmexMonitor.postHarmexEvent('UiDataSync', state);

function reportChange(previous: SimpleSyncingState, current: SimpleSyncingState) {
  log.debug(
    `Received simple syncing states: ${JSON.stringify(previous)}, ${JSON.stringify(current)})`,
  );

  if (!previous.syncing && current.syncing) post('Initializing');
  else if (previous.syncing && current.activity === 'DeviceSyncing') post('Active');
  else if (previous.activity === 'UISyncing' && !current.syncing) post('Complete');

  if (!current.syncing) {
    log.info('posting Inactive');
    post('Inactive');
  }
}

/** Tells the phone's set-up monitor how each sync goes. Another call does nothing. */
export function initializeSyncStateObserver(): void {
  subscription ??= getSyncStateObservable()
    .pipe(map(simplify), pairwise())
    .subscribe(([previous, current]) => reportChange(previous, current));
}
