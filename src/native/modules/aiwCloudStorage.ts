import { nativeModule } from '../nativeModule';
import type { CloudStorageCredentials } from './braskCloudStorage';

/** The place in the storage for one item. */
export interface CloudStoragePlace {
  region: string;
  bucket: string;
  key: string;
}

export interface CloudStorageResult {
  /** The item's size in bytes. */
  objectSize: number;
}

/**
 * Uploads files of camera workouts. Each upload is tried once, and rejects if that fails.
 * Credentials are only valid for one item. The `options` are always empty.
 */
export interface AiwCloudStorageModule {
  uploadText(
    credentials: CloudStorageCredentials,
    temporary: CloudStoragePlace,
    contentType: string,
    text: string,
    options: object,
  ): Promise<CloudStorageResult>;
  /** Uploads a file without reading it into the application's memory. */
  uploadLocalFile(
    credentials: CloudStorageCredentials,
    temporary: CloudStoragePlace,
    localPath: string,
    options: object,
  ): Promise<CloudStorageResult>;
  /**
   * Releases the module. Running uploads still continue, and a later one activates it again. It
   * rejects if it was released already.
   */
  dispose(): Promise<void>;
}

export const AiwCloudStorageV2 = nativeModule<AiwCloudStorageModule>('AiwCloudStorageV2');
