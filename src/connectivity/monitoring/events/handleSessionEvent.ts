import { getAccessoryStatusAndUpdateStatum, type Accessory } from '#connectivity/accessory';
import {
  LiveFitnessDataCapabilities,
  processLiveHeartRateSessionEvent,
} from '#connectivity/live-fitness';
import { determineNextSyncErrorAssumingDisconnectedAccessory } from '#connectivity/sync';
import {
  connectionMessage,
  deviceConnectionMessage,
  lastSyncErrorStringIdBehaviorSubject,
  registerForSyncManager,
  UISyncManagerRef,
  type UISyncMessage,
} from '#connectivity/sync-state';
import { commonAccessorySetAudioCaptureOngoing, dispatch } from '#core/store';

import { getToKnowBand } from '../getToKnowBand';
import { logFailureOf } from '../log';
import { announceConnection } from './announceConnection';
import { recordSyncGapDurationMetric } from './recordSyncGapDurationMetric';

const DISCONNECTIONS = new Set(['Disconnected', 'Failed', 'Released', 'Disposed']);

/**
 * Sends a message to the sync manager if there is one. A later one asks for the status itself, so
 * it doesn't need old messages.
 */
function tellSyncMachine(message: UISyncMessage) {
  if (UISyncManagerRef.initialized()) registerForSyncManager(({ send }) => send(message));
}

async function updateStatus(band: Accessory) {
  const status = await getAccessoryStatusAndUpdateStatum(band);
  tellSyncMachine(deviceConnectionMessage(status));
  return status;
}

async function syncIfUsable(band: Accessory) {
  if ((await updateStatus(band)) === 'Connected') tellSyncMachine(connectionMessage(Date.now()));
}

function onConnected(band: Accessory) {
  return Promise.all([
    logFailureOf('updateStatus', () => syncIfUsable(band)),
    logFailureOf('getToKnowBand', () => getToKnowBand(band)),
    logFailureOf('announceConnection', () => announceConnection(band)),
    recordSyncGapDurationMetric(band),
    LiveFitnessDataCapabilities.refresh('SessionEvent'),
  ]);
}

function onDisconnected(band: Accessory) {
  // Nobody hears of the end of a recording that outlasts the connection.
  dispatch(commonAccessorySetAudioCaptureOngoing(null));

  return Promise.all([
    logFailureOf('updateStatus', () => updateStatus(band)),
    determineNextSyncErrorAssumingDisconnectedAccessory(lastSyncErrorStringIdBehaviorSubject),
  ]);
}

/**
 * Handles connections and disconnections. Other events are ignored, such as a session that is being
 * set up or changes its transport.
 */
export async function handleSessionEvent(band: Accessory, sessionEvent: string): Promise<void> {
  const isConnected = sessionEvent === 'Connected';
  if (!isConnected && !DISCONNECTIONS.has(sessionEvent)) return;

  processLiveHeartRateSessionEvent(sessionEvent);
  await (isConnected ? onConnected(band) : onDisconnected(band));
}
