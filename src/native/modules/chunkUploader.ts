import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { CloudStorageCredentials, CloudStorageSettings } from './braskCloudStorage';

/**
 * Lies beside the chunks of a recording, and tells how many there are and how many seconds it has:
 * `{ "chunks": 3, "videoDuration": 12.5 }`.
 */
export const CHUNK_METADATA_FILE_NAME = 'metadata.json';

/** All are texts. The chunks' keys are prefix, postfix and number: 1, 2, 3. */
export interface ChunkUpload
  extends CloudStorageCredentials, Omit<CloudStorageSettings, 'isTransferUtilEnabled'> {
  /** Comes back with the status. */
  id: string;
  /** As `getOutputUrl` of the camera answers it. */
  localFilePath: string;
  /** In bytes. */
  maxChunkSize: string;
  /** Ends with "/". */
  exercisePostfixKey: string;
  /** "true" if the file can be sent while it grows. Otherwise that waits for its end. */
  isStreamingOptimized: string;
}

/** Android alone: sends a recording while it's being filmed. The output path is its file. */
export interface ChunkUploaderModule {
  startUpload(upload: ChunkUpload): Promise<void>;
  /**
   * In seconds, just before the recording stops, as the upload may end with its file. If it hasn't, the
   * same is told once more before `stopUpload`.
   */
  setVideoDuration(outputPath: string, seconds: number): Promise<void>;
  /**
   * What is left of the file follows, then the metadata and the status. A phone without this is told
   * the duration only once the file has ended, and takes it for the end.
   */
  stopUpload?(outputPath: string): Promise<void>;
  /** Nothing more is written, and no status comes. Without it, the upload takes its course. */
  abortUpload?(outputPath: string): Promise<void>;
}

export const ChunkUploader = nativeModule<ChunkUploaderModule>('ChunkUploader');

const ChunkUploaderStatus = v.object({
  id: v.string(),
  outputPath: v.string(),
  /** "skipped" if there was nothing to send. */
  status: v.picklist(['completed', 'skipped', 'failed']),
});

export type ChunkUploaderStatus = v.InferOutput<typeof ChunkUploaderStatus>;

export interface ChunkUploaderEvents {
  ChunkUploaderStatus: ChunkUploaderStatus;
}

/** Once for each upload, unless it's aborted. A failure comes after the uploader's own tries. */
export const onChunkUploaderStatus = nativeEvent<ChunkUploaderStatus>(
  'ChunkUploader',
  'ChunkUploaderStatus',
  ChunkUploaderStatus,
);
