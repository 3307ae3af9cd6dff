import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

const FitnessDataBatchSchema = v.object({
  /** The batch's data, as a `FitnessData` message in Base64. */
  fitnessData: v.string(),
  metadata: v.object({
    /** The batch's number, which increases with each batch of a band. */
    sequenceNumber: v.number(),
    /**
     * The difference between local time and UTC when the batch was recorded, in minutes. It's
     * positive when local time is ahead.
     */
    utcOffsetMinutes: v.number(),
  }),
});
export type FitnessDataBatch = v.InferOutput<typeof FitnessDataBatchSchema>;

export interface UnfinishedUpload {
  traceId: string;
  /** The person for whom the band was read. Its records must not go to anybody else. */
  personId: string;
}

/** The data that were read in one trace. They are the same each time that they are requested. */
export const BandUploadSchema = v.object({
  /** The band's serial number. */
  deviceIdentifier: v.string(),
  /**
   * The `version` of the band's `FirmwareInformation`, such as "120". The service gets it
   * unchanged.
   */
  firmwareVersion: v.string(),
  batches: v.array(FitnessDataBatchSchema),
});
export type BandUpload = v.InferOutput<typeof BandUploadSchema>;

/**
 * Passes the pipeline's data to the application, which uploads them. The pipeline keeps a trace's
 * batches after a restart. It hands them over while there's a network, and no earlier trace of the
 * same band and person is unfinished. At other times, a trace's operations do nothing, and return
 * null or false.
 */
export interface BandDataUploadModule {
  /**
   * The traces that wait for their upload, the oldest first, whether or not they were handed over.
   */
  getUnfinishedUploads(): Promise<UnfinishedUpload[]>;
  getUpload(traceId: string): Promise<BandUpload | null>;

  /**
   * Call this before each request to the service, or before several at the same time, and `endCall`
   * afterwards. The trace's events result from them.
   */
  beginCall(traceId: string): Promise<boolean>;
  endCall(traceId: string, isStored: boolean): Promise<void>;

  /** Confirms an upload. The band then deletes the batches. */
  confirmUpload(traceId: string): Promise<boolean>;
  /** Reports a failure. The trace fails, and the band keeps its batches for the next one. */
  failUpload(traceId: string): Promise<boolean>;
}

export interface BandDataUploadEvents {
  /** Sent when a trace was handed over, and again at each new sync until it's done. */
  UploadHandedOver: { traceId: string };
}

export const NativeBandDataUpload = nativeModule<BandDataUploadModule>('BandDataUpload');

export const onUploadHandedOver = nativeEvent<BandDataUploadEvents['UploadHandedOver']>(
  'BandDataUpload',
  'UploadHandedOver',
  v.object({ traceId: v.string() }),
);
