import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

const FitnessDataBatchSchema = v.object({
  /** Base64 of one `FitnessData` message. */
  fitnessData: v.string(),
  metadata: v.object({
    /** Rises with each batch of a band. */
    sequenceNumber: v.number(),
    /** How far local time was ahead of UTC when the batch was recorded. */
    utcOffsetMinutes: v.number(),
  }),
});
export type FitnessDataBatch = v.InferOutput<typeof FitnessDataBatchSchema>;

export interface UnfinishedUpload {
  traceId: string;
  /** Whom the band was read for. Its records go to nobody else. */
  personId: string;
}

/** What one trace has read. It is the same however often it is asked for. */
export const BandUploadSchema = v.object({
  /** The band's serial number. */
  deviceIdentifier: v.string(),
  /** The `version` of its `FirmwareInformation`, as "120". The service gets it as it is. */
  firmwareVersion: v.string(),
  batches: v.array(FitnessDataBatchSchema),
});
export type BandUpload = v.InferOutput<typeof BandUploadSchema>;

/**
 * How the pipeline has the application upload what it has read. It keeps a trace's batches across
 * starts, and hands them over while the network is there and no earlier trace of the same band and
 * person is unfinished. At other times a trace's operations do nothing, and answer null or false.
 */
export interface BandDataUploadModule {
  /** One for each trace that waits for its upload, the oldest first, handed over or not. */
  getUnfinishedUploads(): Promise<UnfinishedUpload[]>;
  getUpload(traceId: string): Promise<BandUpload | null>;

  /**
   * These two stand around each request to the service, or several that go side by side: the trace's
   * events come of them.
   */
  beginCall(traceId: string): Promise<boolean>;
  endCall(traceId: string, isStored: boolean): Promise<void>;

  /** The band forgets the batches. */
  confirmUpload(traceId: string): Promise<boolean>;
  /** The trace fails, and the band keeps its batches for the next one. */
  failUpload(traceId: string): Promise<boolean>;
}

export interface BandDataUploadEvents {
  /** Comes again at each new sync for as long as the trace is handed over. */
  UploadHandedOver: { traceId: string };
}

export const NativeBandDataUpload = nativeModule<BandDataUploadModule>('BandDataUpload');

export const onUploadHandedOver = nativeEvent<BandDataUploadEvents['UploadHandedOver']>(
  'BandDataUpload',
  'UploadHandedOver',
  v.object({ traceId: v.string() }),
);
