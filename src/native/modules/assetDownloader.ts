import { nativeModule } from '../nativeModule';

/**
 * Downloads into the directories of camera workouts, beside each other where
 * `NativeUtils.getAiwCachesDirectoryPath` tells. Several can run at a time.
 */
export interface AssetDownloaderModule {
  /**
   * Makes the directory, and answers with the file's path. It rejects when the host refuses, the
   * network goes away or the phone is full, and a file of that name is gone then. Given a name that
   * is still being written, both write there. A file that was cut off or altered on its way is
   * answered, too.
   */
  downloadAsset(directoryName: string, assetName: string, url: string): Promise<string>;
  /**
   * In bytes: what the host said of the latest download of that name. Null if it said nothing. A
   * file that is smaller was cut off. A phone may lack this.
   */
  getAnnouncedSize?(directoryName: string, assetName: string): Promise<number | null>;
  assetExist(directoryName: string, assetName: string): Promise<boolean>;
  /** The file's path, or null where there is none. Nobody calls it yet. */
  assetLocation(directoryName: string, assetName: string): Promise<string | null>;
  /** Deleting nothing succeeds. */
  deleteAsset(directoryName: string, assetName: string): Promise<void>;
  /** The downloads that are under way reject, and leave nothing. */
  cancelActiveAssetDownloads(): Promise<void>;
}

export const AssetDownloaderNative = nativeModule<AssetDownloaderModule>('AssetDownloaderNative');
