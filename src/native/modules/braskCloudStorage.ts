import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface CloudStorageCredentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
}

/**
 * Where an upload goes. The application itself reaches the same kind of storage at the build's
 * `objectStorageHost`, with a signed `PUT` to "/<bucket>/<key>".
 */
export interface CloudStorageSettings {
  bucket: string;
  region: string;
  /** The key's beginning. Empty where the key is complete. */
  prefix: string;
  /**
   * The key with which the phone encrypts what it uploads. How it does that is open, between the shell
   * and the service that reads the films: the simulated phone doesn't encrypt.
   */
  cseCmkId: string;
  /** The key with which the storage encrypts what arrives. */
  sseKeyId: string;
  /** "true" if the phone doesn't encrypt, which only developers can choose. Else "false". */
  disableCSE: string;
  /** "true" or "false": by which of its ways the shell uploads, if it has two. */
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
