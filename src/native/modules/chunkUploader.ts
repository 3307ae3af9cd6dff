import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { CloudStorageCredentials, CloudStorageSettings } from './braskCloudStorage';

/**
 * The file with the number of a recording's chunks, and its length in seconds: `{ "chunks": 3,
 * "videoDuration": 12.5 }`. It's uploaded beside them.
 */
export const CHUNK_METADATA_FILE_NAME = 'metadata.json';

/**
 * The parameters of an upload. All of them are texts. A chunk's key consists of prefix, postfix and
 * number: 1, 2, 3.
 */
export interface ChunkUpload
  extends CloudStorageCredentials, Omit<CloudStorageSettings, 'isTransferUtilEnabled'> {
  /** The upload's id, which is also in its status. */
  id: string;
  /** The recording's path, as returned by the camera's `getOutputUrl`. */
  localFilePath: string;
  /** The maximum size of a chunk in bytes. */
  maxChunkSize: string;
  /** The postfix of the keys. It ends with "/". */
  exercisePostfixKey: string;
  /**
   * "true" if the file can be sent while it's still being written. Otherwise the upload waits for
   * its end.
   */
  isStreamingOptimized: string;
}

/** On Android, sends a recording while it's being filmed. The output path is its file. */
export interface ChunkUploaderModule {
  startUpload(upload: ChunkUpload): Promise<void>;
  /**
   * Sets the recording's length in seconds. This is called just before the recording stops, as the
   * upload may end with its file. If it hasn't, this is called again before `stopUpload`.
   */
  setVideoDuration(outputPath: string, seconds: number): Promise<void>;
  /**
   * Ends an upload. The rest of the file is sent, and then the metadata and the status. Phones
   * without this get the length only after the file has ended, and treat that as the end.
   */
  stopUpload?(outputPath: string): Promise<void>;
  /**
   * Cancels an upload. Nothing more is written, and there's no status. On phones without this, the
   * upload continues.
   */
  abortUpload?(outputPath: string): Promise<void>;
}

export const ChunkUploader = nativeModule<ChunkUploaderModule>('ChunkUploader');

const ChunkUploaderStatus = v.object({
  id: v.string(),
  outputPath: v.string(),
  /** The upload's result. "skipped" means that there was nothing to send. */
  status: v.picklist(['completed', 'skipped', 'failed']),
});

export type ChunkUploaderStatus = v.InferOutput<typeof ChunkUploaderStatus>;

export interface ChunkUploaderEvents {
  ChunkUploaderStatus: ChunkUploaderStatus;
}

/**
 * Reports the result of each upload, unless it was canceled. Failures are only reported after the
 * uploader's own retries.
 */
export const onChunkUploaderStatus = nativeEvent<ChunkUploaderStatus>(
  'ChunkUploader',
  'ChunkUploaderStatus',
  ChunkUploaderStatus,
);
