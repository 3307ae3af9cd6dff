import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface CloudStorageCredentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
}

/**
 * The storage for uploads. The application itself uses the same kind of storage at the build's
 * `objectStorageHost`, with a signed `PUT` to "/<bucket>/<key>".
 */
export interface CloudStorageSettings {
  bucket: string;
  region: string;
  /** The beginning of the key. It's empty if the key is complete. */
  prefix: string;
  /**
   * The key with which the phone encrypts what it uploads. How it does that is open, between the shell
   * and the service that reads the films: the simulated phone doesn't encrypt.
   */
  cseCmkId: string;
  /** The key with which the storage encrypts what arrives. */
  sseKeyId: string;
  /**
   * "true" if the phone doesn't encrypt, which only developers can choose, and otherwise "false".
   */
  disableCSE: string;
  /** "true" or "false". If the shell has two ways to upload, this chooses one. */
  isTransferUtilEnabled: string;
}

/**
 * Uploads films. Each upload is tried once, and rejects if that fails. The result is only useful
 * for a log.
 */
export interface BraskCloudStorageModule {
  uploadText(
    credentials: CloudStorageCredentials,
    settings: CloudStorageSettings,
    key: string,
    contentType: string,
    text: string,
  ): Promise<unknown>;
  /** Uploads a file without reading it into the application's memory. */
  uploadLocalFile(
    credentials: CloudStorageCredentials,
    settings: CloudStorageSettings,
    key: string,
    localPath: string,
  ): Promise<unknown>;
}

export const BraskCloudStorage = nativeModule<BraskCloudStorageModule>('BraskCloudStorage');

const UploadStreamState = v.object({
  /** The last part of the key, after the last "/". */
  keySuffix: v.string(),
  /**
   * The upload's result: "SUCCESS_UPLOADING", "FAILED_UPLOADING_KMS" for a problem with an
   * encryption key, or another failure.
   */
  status: v.string(),
});

export type UploadStreamState = v.InferOutput<typeof UploadStreamState>;

export interface BraskCloudStorageEvents {
  UploadStreamState: UploadStreamState;
}

/** On Android, reports the result for each text that was uploaded. */
export const onUploadStreamState = nativeEvent<UploadStreamState>(
  'BraskCloudStorage',
  'UploadStreamState',
  UploadStreamState,
);
