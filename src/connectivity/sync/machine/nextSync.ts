// While the application is in the foreground, each sync is followed by another: after a failure
// soon, then ever later, since nobody tells when a service is well again.

import { ONE_MINUTE_MS } from '#platform/utilities';

import { pauseUntilNextSync, type SyncEffect, type SyncEnding } from './effects';
import type { SyncChange } from './rules';
import { phaseOf, type SyncState } from './SyncState';

const LONGEST_PAUSE_MS = 15 * ONE_MINUTE_MS;

function countFailedSyncs(before: SyncState, { failedSyncs }: SyncState, end?: SyncEnding) {
  if (end === 'Failed') return failedSyncs + 1;
  // The end of an earlier upload brings nothing of what the band still has.
  const hasAskedBand = before.lastSyncTriggerTime?.cause !== 'UPLOAD_FINISHED';
  return end === 'Succeeded' && hasAskedBand ? 0 : failedSyncs;
}

const isPausing = (state: SyncState) =>
  phaseOf(state) === 'None' && state.appVisibilityState === 'foreground';

/** What a step adds to its effects as a pause begins, or breaks off. */
export function planNextSync(
  before: SyncState,
  after: SyncState,
  effects: readonly SyncEffect[] = [],
): SyncChange {
  const end = effects.find((effect) => effect.type === 'EndSyncEffect');
  const failedSyncs = countFailedSyncs(before, after, end?.ending);
  const set = { failedSyncs };
  // A sync that begins takes the place of the pause by itself.
  if (isPausing(before) === isPausing(after) || phaseOf(after) !== 'None') return { set };
  if (!isPausing(after)) return { set, effects: [pauseUntilNextSync(null)] };

  const pause = failedSyncs > 0 ? ONE_MINUTE_MS * 2 ** (failedSyncs - 1) : LONGEST_PAUSE_MS;
  return { set, effects: [pauseUntilNextSync(Math.min(pause, LONGEST_PAUSE_MS))] };
}
