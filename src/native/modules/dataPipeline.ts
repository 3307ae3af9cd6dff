import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText } from '../openText';
import type { Accessory } from './accessory';

export interface SyncOrchestratorModule {
  /**
   * Starts a trace: one sync's way from the band to the cloud and back. Answers its id, ahead of
   * its first event. Rejects with a `ConnectivityErrorCode` when the band can't be asked.
   */
  initiateSync(accessory: Accessory, cause: string): Promise<string>;
}

export const NativeSyncOrchestrator = nativeModule<SyncOrchestratorModule>('SyncOrchestrator');

const DataPipelineEventSchema = v.object({
  traceId: v.string(),
  /** Rises with each event of a trace. */
  eventSequenceNum: v.number(),
  /**
   * Any other text means that the trace goes on, or has gone well. "Paused" is a lost network: the
   * phone finishes the upload by itself once that is back.
   */
  overallStatus: openText<'NoData' | 'Failed' | 'Paused'>(),
  /** In this order, after any others, in which the band is read. */
  currentStage: openText<'UploadToCloud' | 'DownChannel'>(),
  syncStartMillis: ifReadable(v.number()),
});
export type DataPipelineEvent = v.InferOutput<typeof DataPipelineEventSchema>;

export const UploadedDeviceSyncSchema = v.object({ syncStartMillis: v.number() });
export type UploadedDeviceSync = v.InferOutput<typeof UploadedDeviceSyncSchema>;

/**
 * The pipeline works on while the application doesn't run. Some phones can tell what it did; on the
 * others the application knows what it has heard.
 */
export interface DataPipelineModule {
  /** One event for each trace. */
  getLatestEvents?(): Promise<DataPipelineEvent[]>;
  getLastUploadedSync?(): Promise<UploadedDeviceSync | null>;
}

export interface DataPipelineEvents {
  DataPipelineEvent: DataPipelineEvent;
}

export const DataPipeline = nativeModule<DataPipelineModule>('DataPipeline');

const onDataPipelineEvent = nativeEvent<DataPipelineEvent>(
  'DataPipeline',
  'DataPipelineEvent',
  DataPipelineEventSchema,
);

/** Settles once the listener is registered, with the function that removes it. */
export async function registerDataPipelineSyncListener(
  listener: (event: DataPipelineEvent) => void,
): Promise<() => void> {
  return onDataPipelineEvent(listener);
}
