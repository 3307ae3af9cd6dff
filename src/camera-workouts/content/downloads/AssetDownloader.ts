import { aiwMetricsClient, pathFrom, remoteConfig, type BaseServices } from '#camera-workouts/base';
import { AssetDownloaderNative } from '#native';
import { describeError, retry, timeout } from '#platform/utilities';

import { openWorkingFile, removeLeftovers } from './workingFile';

export interface AssetDownload {
  /** Under which the file lies, once it is whole. */
  assetName: string;
  /** In the directory of camera workouts. */
  dirName: string;
  url: string;
  /** Of one attempt. This and the next come from the configuration unless given. */
  timeoutMillis?: number;
  /** After the first one. */
  maxAttempts?: number;
}

/** The one road by which files reach the phone. */
export interface AssetDownloader {
  /** Answers with the file's path. What lay there before stays until the new file is whole. */
  downloadAssetWithTimeoutAndRetry(download: AssetDownload): Promise<string>;
  assetExist(dirName: string, assetName: string): Promise<boolean>;
  deleteAsset(dirName: string, assetName: string): Promise<void>;
  cancelActiveAssetDownloads(): Promise<void>;
}

type Services = Pick<BaseServices, 'logger' | 'fileSystem'> & {
  /** When it aborts, all downloads end. */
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
      if (typeof announced === 'number' && size !== announced) {
        throw new Error(`Only ${size} of ${announced} bytes have come`);
      }
      const path = pathFrom(directory, assetName);
      if (arrived !== file.path) await fileSystem.mkdir(directory);
      await fileSystem.renameFile(arrived, path);
      return path;
    } finally {
      // What was given up can still come.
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
