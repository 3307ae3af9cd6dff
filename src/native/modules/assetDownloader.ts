import { nativeModule } from '../nativeModule';

/**
 * Downloads files into the directories of camera workouts, which are in the one from
 * `NativeUtils.getAiwCachesDirectoryPath`. Several downloads can run at the same time.
 */
export interface AssetDownloaderModule {
  /**
   * Downloads a file and returns its path. It creates the directory. If the host refuses, the
   * network fails or the phone is full, it rejects, and an older file of that name is gone. If the
   * same name is still being written, both downloads write to that file. Truncated and altered
   * files aren't detected.
   */
  downloadAsset(directoryName: string, assetName: string, url: string): Promise<string>;
  /**
   * The size in bytes that the host announced for the latest download of that name. If it didn't,
   * this is null, or -1 as in both systems. A smaller file is incomplete. Some phones don't have
   * this.
   */
  getAnnouncedSize?(directoryName: string, assetName: string): Promise<number | null>;
  assetExist(directoryName: string, assetName: string): Promise<boolean>;
  /** The file's path, or null if there is none. Nobody calls it yet. */
  assetLocation(directoryName: string, assetName: string): Promise<string | null>;
  /** Deletes a file. If there is none, that's no failure. */
  deleteAsset(directoryName: string, assetName: string): Promise<void>;
  /** Cancels all running downloads. They reject, and leave no files. */
  cancelActiveAssetDownloads(): Promise<void>;
}

export const AssetDownloaderNative = nativeModule<AssetDownloaderModule>('AssetDownloaderNative');
