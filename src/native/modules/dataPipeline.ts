import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText } from '../openText';
import type { Accessory } from './accessory';

export interface SyncOrchestratorModule {
  /**
   * Starts a sync, whose way from the band to the cloud and back is called a trace. Returns the
   * trace's id, before its first event. Rejects with a `ConnectivityErrorCode` when the band can't
   * be asked.
   */
  initiateSync(accessory: Accessory, cause: string): Promise<string>;
}

export const NativeSyncOrchestrator = nativeModule<SyncOrchestratorModule>('SyncOrchestrator');

const DataPipelineEventSchema = v.object({
  traceId: v.string(),
  /** The event's number, which increases with each event of a trace. */
  eventSequenceNum: v.number(),
  /**
   * The trace's status. "NoData" means that the band had nothing new. "Paused" means that the network
   * was lost, and the phone finishes the upload by itself when it's back. Other texts mean that the
   * trace is running, or was successful.
   */
  overallStatus: openText<'NoData' | 'Failed' | 'Paused'>(),
  /**
   * The trace's stage. These two come in this order, each with an event of its own: the records are
   * uploaded, and then the service has them. Before them there are others, in which the band is read.
   */
  currentStage: openText<'UploadToCloud' | 'DownChannel'>(),
  syncStartMillis: ifReadable(v.number()),
});
export type DataPipelineEvent = v.InferOutput<typeof DataPipelineEventSchema>;

export const UploadedDeviceSyncSchema = v.object({ syncStartMillis: v.number() });
export type UploadedDeviceSync = v.InferOutput<typeof UploadedDeviceSyncSchema>;

/**
 * Moves data from the band to the cloud, even while the application isn't running. Some phones can
 * report what was done meanwhile. On others, the application only knows the events that it has
 * received.
 */
export interface DataPipelineModule {
  /** The latest event of each trace. */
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

/** Adds a listener. Settles when it's registered, with a function that removes it. */
export async function registerDataPipelineSyncListener(
  listener: (event: DataPipelineEvent) => void,
): Promise<() => void> {
  return onDataPipelineEvent(listener);
}
