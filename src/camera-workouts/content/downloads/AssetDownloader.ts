export interface AssetDownload {
  /** Under which the file lies, once it is whole. */
  assetName: string;
  /** In the directory of camera workouts. */
  dirName: string;
  url: string;
  /** Without it the announced length tells whether the file is whole. */
  md5?: string;
  /** Of one attempt. This and the next come from the configuration unless given. */
  timeoutMillis?: number;
  maxAttempts?: number;
  signal?: AbortSignal;
}

/** The one road by which files reach the phone. */
export interface AssetDownloader {
  /** Answers with the file's path. */
  downloadAssetWithTimeoutAndRetry(download: AssetDownload): Promise<string>;
  assetExist(dirName: string, assetName: string): Promise<boolean>;
  deleteAsset(dirName: string, assetName: string): Promise<void>;
  cancelActiveAssetDownloads(): Promise<void>;
}
