import { aiwMetricsClient, pathFrom, remoteConfig, type BaseServices } from '#camera-workouts/base';
import { AssetDownloaderNative } from '#native';
import { describeError, retry, timeout } from '#platform/utilities';

import { openWorkingFile, removeLeftovers } from './workingFile';

export interface AssetDownload {
  /** The name of the complete file. */
  assetName: string;
  /** The file's directory, within the one of camera workouts. */
  dirName: string;
  url: string;
  /** The limit for one attempt. By default, this and the next come from the configuration. */
  timeoutMillis?: number;
  /** The number of attempts after the first one. */
  maxAttempts?: number;
}

/** Downloads all files of camera workouts. */
export interface AssetDownloader {
  /** Downloads a file, and returns its path. An older file stays until the new one is complete. */
  downloadAssetWithTimeoutAndRetry(download: AssetDownload): Promise<string>;
  assetExist(dirName: string, assetName: string): Promise<boolean>;
  deleteAsset(dirName: string, assetName: string): Promise<void>;
  cancelActiveAssetDownloads(): Promise<void>;
}

type Services = Pick<BaseServices, 'logger' | 'fileSystem'> & {
  /** Cancels all downloads when it aborts. */
  signal?: AbortSignal;
};

export function createAssetDownloader({ logger, fileSystem, signal }: Services): AssetDownloader {
  const log = logger.withTag('AssetDownloader');
  const measured = aiwMetricsClient.successAndTimeDecorateAsync;

  async function fetchWhole({ assetName, dirName, url }: AssetDownload, limit: number) {
    if (signal?.aborted) throw new Error('The workout has ended');
    const directory = pathFrom(await fileSystem.getDomainCachesDir(), dirName);
    const file = openWorkingFile(fileSystem, directory);
    const arrival = AssetDownloaderNative.downloadAsset(dirName, file.name, url);
    try {
      const arrived = await timeout(arrival, limit);
      const announced = await AssetDownloaderNative.getAnnouncedSize?.(dirName, file.name);
      const size = await fileSystem.getFileSize(arrived);
      if (announced && size < announced) {
        throw new Error(`Only ${size} of ${announced} bytes have come`);
      }
      const path = pathFrom(directory, assetName);
      if (arrived !== file.path) await fileSystem.mkdir(directory);
      await fileSystem.renameFile(arrived, path);
      return path;
    } finally {
      // A canceled download may still write its file later, so it's deleted then.
      void arrival.catch(() => file.path).then(file.discard);
    }
  }

  const cancelActiveAssetDownloads = measured('cancelActiveAssetDownloads', () =>
    AssetDownloaderNative.cancelActiveAssetDownloads(),
  );
  const reportTrouble = (what: string) => (error: unknown) =>
    log.error(`${what}: ${describeError(error)}`);

  signal?.addEventListener('abort', () => {
    cancelActiveAssetDownloads().catch(reportTrouble('The downloads could not be cancelled'));
  });
  removeLeftovers(fileSystem).catch(reportTrouble('Leftovers could not be removed'));

  return {
    downloadAssetWithTimeoutAndRetry(download) {
      const { FETCH_DEFAULT_TIMEOUT, FETCH_DEFAULT_MAXIMUM_ATTEMPTS } = remoteConfig.current;
      const { timeoutMillis = FETCH_DEFAULT_TIMEOUT, maxAttempts, assetName } = download;
      return retry(() => fetchWhole(download, timeoutMillis), {
        retries: maxAttempts ?? FETCH_DEFAULT_MAXIMUM_ATTEMPTS,
        shouldRetry: () => !signal?.aborted,
        onRetry: reportTrouble(`${assetName} is fetched once more`),
      });
    },
    assetExist: measured('assetExist', (dirName, assetName) =>
      AssetDownloaderNative.assetExist(dirName, assetName),
    ),
    deleteAsset: measured('deleteAsset', (dirName, assetName) =>
      AssetDownloaderNative.deleteAsset(dirName, assetName),
    ),
    cancelActiveAssetDownloads,
  };
}
