import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface CloudStorageCredentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
}

export interface CloudStorageSettings {
  bucket: string;
  region: string;
  /** The key's beginning. Empty where the key is complete. */
  prefix: string;
  /** The keys that encrypt on the phone and in the storage. */
  cseCmkId: string;
  sseKeyId: string;
  /** "true" or "false", as the next one. */
  disableCSE: string;
  isTransferUtilEnabled: string;
}

/** Each upload is tried once, and rejects if that fails. The answer is only good for a log. */
export interface BraskCloudStorageModule {
  uploadText(
    credentials: CloudStorageCredentials,
    settings: CloudStorageSettings,
    key: string,
    contentType: string,
    text: string,
  ): Promise<unknown>;
  /** Sends the file without reading it into the application's memory. */
  uploadLocalFile(
    credentials: CloudStorageCredentials,
    settings: CloudStorageSettings,
    key: string,
    localPath: string,
  ): Promise<unknown>;
}

export const BraskCloudStorage = nativeModule<BraskCloudStorageModule>('BraskCloudStorage');

const UploadStreamState = v.object({
  /** The end of the key, with its last "/"-separated part. */
  keySuffix: v.string(),
  /**
   * "SUCCESS_UPLOADING", "FAILED_UPLOADING_KMS" for trouble with an encryption key, or another
   * failure.
   */
  status: v.string(),
});

export type UploadStreamState = v.InferOutput<typeof UploadStreamState>;

export interface BraskCloudStorageEvents {
  UploadStreamState: UploadStreamState;
}

/** Android alone: what became of each text. */
export const onUploadStreamState = nativeEvent<UploadStreamState>(
  'BraskCloudStorage',
  'UploadStreamState',
  UploadStreamState,
);
