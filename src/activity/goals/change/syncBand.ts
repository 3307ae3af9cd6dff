import { filter, firstValueFrom, map, of, skipWhile, Subject, timeout } from 'rxjs';

import {
  getConnectedAccessory,
  getIntState,
  isAudioCaptureNotPossibleBecauseOfReason,
} from '#connectivity/accessory';
import { OrvelUiSyncEventBus, type UiSyncActor, type UiSyncSignal } from '#connectivity/sync';
import {
  pullToRefreshMessage,
  registerForSyncManager,
  waitForNotSyncing,
} from '#connectivity/sync-state';
import { ONE_MINUTE_MS } from '#platform/utilities';

const SYNC_TIME_LIMIT_MS = 2 * ONE_MINUTE_MS;

export type SyncFailureReason = 'BandNotConnected' | 'BandOffWrist' | 'SyncFailed' | 'SyncTimedOut';

export class GoalSyncError extends Error {
  override name = 'GoalSyncError';
  readonly code: SyncFailureReason;

  constructor(reason: SyncFailureReason) {
    super(`The goal didn't reach the band: ${reason}`);
    this.code = reason;
  }
}

// The signals of all syncs. They share one actor, as the bus keeps its actors for good.
const signals = new Subject<UiSyncSignal>();
const actorRef: UiSyncActor = { id: 'ActivityScoreGoals', send: (signal) => signals.next(signal) };

async function requireWornBand(): Promise<void> {
  const band = await getConnectedAccessory();
  if (!band) throw new GoalSyncError('BandNotConnected');

  // The band reports in the microphone's state that it has been taken off.
  const obstacles = await getIntState(band, 'AudioCapturePossible').catch(() => 0);
  if (isAudioCaptureNotPossibleBecauseOfReason('OffWrist', obstacles)) {
    throw new GoalSyncError('BandOffWrist');
  }
}

/** Waits for the next sync, and resolves with the reason if it fails, or with null. */
function failureOfNextSync(): Promise<SyncFailureReason | null> {
  OrvelUiSyncEventBus.send({ type: 'REGISTER_ACTOR', payload: { actorRef } });

  return firstValueFrom(
    signals.pipe(
      skipWhile(({ type }) => type !== 'PRECHECK_START_SIGNAL'),
      map(verdictOf),
      filter((verdict) => verdict !== undefined),
      timeout({ first: SYNC_TIME_LIMIT_MS, with: () => of('SyncTimedOut' as const) }),
    ),
  );
}

function verdictOf(signal: UiSyncSignal): SyncFailureReason | null | undefined {
  if (signal.type === 'DATA_PROPAGATION_START_SIGNAL' && signal.payload.hasMissedBand) {
    return 'BandNotConnected';
  }
  if (signal.type !== 'SYNC_END_SIGNAL') return undefined;
  return signal.payload.ending === 'Succeeded' ? null : 'SyncFailed';
}

/** Syncs the band, so that it gets the new goal. Rejects if that fails. */
export async function syncBand(): Promise<void> {
  await requireWornBand();
  // A sync that is under way may have fetched the old goal, so a new one has to follow.
  await waitForNotSyncing(SYNC_TIME_LIMIT_MS, 'ActivityScoreGoals');

  const ending = failureOfNextSync();
  registerForSyncManager(({ send }) => send(pullToRefreshMessage(Date.now())));
  const failure = await ending;
  if (failure) throw new GoalSyncError(failure);
}
