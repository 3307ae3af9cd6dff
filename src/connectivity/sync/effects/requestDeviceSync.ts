/*
 * Asks the band for a sync and turns each way this can go into a result. Without a stored band the
 * step is skipped, and with one that can't be reached it counts as attempted. Both are successes
 * with a made-up trace id, so the pages are still updated. Only unexpected errors become a
 * failure. The caller's `isWanted` is asked again after the waits, as the request may have expired
 * meanwhile.
 */
import {
  Connectivity,
  getConnectedAccessory,
  getStoredAccessory,
  type Accessory,
} from '#connectivity/accessory';
import {
  SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID,
  type DeviceSyncOutcome,
  type DeviceSyncResult,
} from '#connectivity/sync-state';
import { NativeSyncOrchestrator } from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { randomString, sleep } from '#platform/utilities';

import { findBluetoothError } from '../errors/determineNextSyncError';
import type { SyncCause } from '../machine/SyncState';
import { toErrorRecord } from './log';
import { listenToPipeline, noteStart } from './pipelineEvents';

const ODC_CONNECTION_POLLING_PERIOD_MS = 500;
/**
 * Eight pauses of 500 ms make nine lookups, so the wait lasts about 4 seconds plus the time of the
 * lookups.
 */
const ODC_CONNECTION_POLLING_MAX_RETRY_COUNT = 8;

export const initiateSync = createMetrics({
  serviceName: 'SyncOrchestrator',
  metrics: { initiateSync: DECORATED_METRICS },
  pivots: ['OrvelDeviceType'],
}).decorateAsync('initiateSync')(async (accessory: Accessory, cause: SyncCause) => {
  // The listener must be in place before the sync starts, or the first events of the new trace
  // could be missed.
  await listenToPipeline();
  // Taken before the call, as the trace id is known only once the call has returned, when the sync
  // has already begun.
  const startTime = Date.now();
  const traceId = await NativeSyncOrchestrator.initiateSync(accessory, cause);
  noteStart(traceId, startTime);
  return traceId;
});

function withoutBand(outcome: DeviceSyncOutcome): DeviceSyncResult {
  // The fixed beginning marks a sync without the band, and the random end keeps the ids of two
  // such syncs apart.
  const traceId = `${SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID}-${randomString()}`;
  return { type: 'DeviceSyncSuccessResult', traceId, outcome };
}

/** Waits for the band, which takes a moment to connect after the application has started. */
async function awaitConnection(isWanted: () => boolean): Promise<Accessory | null> {
  for (let polls = 0; isWanted(); polls += 1) {
    const accessory = await getConnectedAccessory();
    // The last lookup returns its result even if it's null, without another pause.
    if (accessory || polls === ODC_CONNECTION_POLLING_MAX_RETRY_COUNT) return accessory;
    await sleep(ODC_CONNECTION_POLLING_PERIOD_MS);
  }
  return null;
}

/**
 * Whether the band needs a new set-up. That happens when another phone has removed it from the
 * account, and it no longer syncs.
 */
async function needsSetup(accessory: Accessory): Promise<boolean> {
  // If the configuration can't be read, the answer is no, and the caller then passes on the
  // original refusal.
  const configuration = await Connectivity.getDeviceConfiguration(accessory).catch(() => null);
  return configuration?.needsSetup === true;
}

async function request(cause: SyncCause, isWanted: () => boolean): Promise<DeviceSyncResult> {
  if (!(await getStoredAccessory())) return withoutBand({ type: 'IntentionallySkipped' });

  const obstacle = await findBluetoothError();
  // With a Bluetooth obstacle, waiting for a connection would be useless, so the polling is left
  // out.
  const accessory = obstacle ? null : await awaitConnection(isWanted);
  // A band may be found just as the request expires, so `isWanted` is asked once more before the
  // sync starts. The result then names a missing connection, but the caller drops it.
  if (!accessory || !isWanted()) {
    const reason = obstacle ?? 'NO_ACCESSORY_CONNECTED';
    return withoutBand({ type: 'UnsuccessfullyAttempted', reason });
  }

  try {
    const traceId = await initiateSync(accessory, cause);
    return { type: 'DeviceSyncSuccessResult', traceId, outcome: { type: 'Initiated' } };
  } catch (refusal) {
    // The set-up is looked at only after a refusal, which spares a normal sync this question to
    // the band. Any other refusal is thrown on and becomes a failure.
    if (!(await needsSetup(accessory))) throw refusal;
    return withoutBand({ type: 'UnsuccessfullyAttempted', reason: 'ACCESSORY_NEEDS_SETUP' });
  }
}

/**
 * Asks the band to sync. Never rejects. If the sync isn't wanted any more, the band isn't asked.
 */
export function requestDeviceSync(
  cause: SyncCause,
  isWanted: () => boolean,
): Promise<DeviceSyncResult> {
  // Keeps the promise from rejecting, as the caller has no handler for that and would wait until
  // the limit expires.
  return request(cause, isWanted).catch((error: unknown) => ({
    type: 'DeviceSyncFailureResult',
    reason: toErrorRecord(error),
  }));
}
