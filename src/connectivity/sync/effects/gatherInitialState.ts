/*
 * Collects what the machine needs to know at start-up and packs it into one message. The sources
 * are read side by side, and only the band's status may fail or be late without failing the whole.
 */
import { Connectivity, getStoredAccessory } from '#connectivity/accessory';
import { initializeMessage, type DeviceConnectionStatus } from '#connectivity/sync-state';
import { DataPipeline, UploadedDeviceSyncSchema, type UploadedDeviceSync } from '#native';
import { readStoredJson, RivuzePersistentStorage, timeout } from '#platform/utilities';

import { LAST_UPLOAD_KEY, loadLastSyncTime } from '../last-sync/lastSyncTime';
import { readLatestEvents } from './pipelineEvents';
import { isInForeground } from './visibility';

const STATUS_LIMIT_MS = 2000;

/**
 * Without an upload nothing is written, so the stored one stays.
 */
export async function saveLastUploadedDeviceSync(upload: UploadedDeviceSync | undefined) {
  if (upload) await RivuzePersistentStorage.setItem(LAST_UPLOAD_KEY, JSON.stringify(upload));
}

/**
 * The last upload. The pipeline is asked first, as it may have finished one while the application
 * wasn't running.
 */
async function readLastUpload(): Promise<UploadedDeviceSync | undefined> {
  // Storage is read only if the pipeline lacks this method or has no upload to report.
  const upload =
    (await DataPipeline.getLastUploadedSync?.()) ??
    (await readStoredJson(LAST_UPLOAD_KEY, UploadedDeviceSyncSchema));
  return upload ?? undefined;
}

async function readConnectionStatus(): Promise<DeviceConnectionStatus> {
  const accessory = await getStoredAccessory();
  // Without a stored band, the accessory module isn't asked for a status.
  return accessory ? Connectivity.getAccessoryStatus(accessory) : 'Undefined';
}

export async function gatherInitialState() {
  // The status has its own limit of 2 seconds, so a slow band yields 'unknown' and doesn't use up
  // the 10 seconds that the caller allows for everything.
  const [events, connectionStatus, lastUpload, lastSyncTime] = await Promise.all([
    readLatestEvents(),
    timeout(readConnectionStatus(), STATUS_LIMIT_MS).catch(() => 'unknown' as const),
    readLastUpload(),
    loadLastSyncTime(),
  ]);

  // If a trace occurs twice among the events, the later one in the list wins.
  return initializeMessage(
    new Map(events.map((event) => [event.traceId, event])),
    isInForeground() ? 'foreground' : 'background',
    connectionStatus,
    lastUpload,
    lastSyncTime ?? undefined,
  );
}
