import { nativeModule } from '../nativeModule';
import type { CloudStorageCredentials } from './braskCloudStorage';

/** Where one item goes. */
export interface CloudStoragePlace {
  region: string;
  bucket: string;
  key: string;
}

export interface CloudStorageResult {
  /** In bytes. */
  objectSize: number;
}

/** Each upload is tried once, and rejects if that fails. Credentials are good for one item. */
export interface AiwCloudStorageModule {
  uploadText(
    credentials: CloudStorageCredentials,
    temporary: CloudStoragePlace,
    contentType: string,
    text: string,
    options: object,
  ): Promise<CloudStorageResult>;
  /** Sends the file without reading it into the application's memory. */
  uploadLocalFile(
    credentials: CloudStorageCredentials,
    temporary: CloudStoragePlace,
    localPath: string,
    options: object,
  ): Promise<CloudStorageResult>;
  /**
   * Uploads under way still end, and a later one wakes it again. It rejects if it was released
   * already.
   */
  dispose(): Promise<void>;
}

export const AiwCloudStorageV2 = nativeModule<AiwCloudStorageModule>('AiwCloudStorageV2');
