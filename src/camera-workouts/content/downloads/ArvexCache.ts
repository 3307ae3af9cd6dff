import {
  aiwMetricsClient,
  pathFrom,
  type AiwMetricName,
  type BaseServices,
} from '#camera-workouts/base';
import { Authentication } from '#platform/authentication';
import { describeError, ONE_SECOND_MS, retry } from '#platform/utilities';

import type { AiwModelKey, ArvexArtifact } from './artifacts';
import { ArvexClient, type ArtifactMetadata } from './ArvexClient';
import type { AssetDownloader } from './AssetDownloader';
import { openWorkingFile } from './workingFile';

/** Saves artifacts in one directory. All paths that it returns are complete files. */
export interface ArvexCache {
  /**
   * Downloads the newest version, unless it's on the phone. Older ones stay until a newer one can
   * be read.
   */
  cacheLatestArtifactByKey(artifact: ArvexArtifact): Promise<string>;
  /** Only asks the service if the configured version isn't on the phone. */
  fetchModelArtifactFromKey(key: AiwModelKey, metric?: AiwMetricName): Promise<string>;
  /** Returns any version with that key, or undefined. */
  getOlderCacheFilePath(artifact: ArvexArtifact): Promise<string | undefined>;
}

/** The limit for one attempt. */
const DOWNLOAD_TIME_LIMIT = 30 * ONE_SECOND_MS;

const prefixOf = (key: string) => `${key}_`;

/**
 * The name of a version's file. It's cleaned, as the service's identifier must not point to another
 * directory.
 */
function getFileName({ key, identifier, filter, fileExtension }: ArvexArtifact): string {
  const version = identifier ?? Object.values(filter).flat().join('_');
  return `${prefixOf(key)}${version.replaceAll(/[^\w.-]/g, '-')}${fileExtension}`;
}

type Services = Pick<BaseServices, 'logger' | 'fileSystem'> & {
  /** The directory, which is one of `DirNames`. */
  dirName: string;
  assetDownloader: AssetDownloader;
  analyticsEventLogger?: BaseServices['analyticsEventLogger'];
  signal?: AbortSignal;
};

export function createArvexCache(services: Services): ArvexCache {
  const { dirName, logger, fileSystem, assetDownloader, analyticsEventLogger, signal } = services;
  const measured = aiwMetricsClient.successAndTimeDecorateAsync;
  const getDirectory = async () => pathFrom(await fileSystem.getDomainCachesDir(), dirName);

  const getArtifactMetaData = async (artifact: ArvexArtifact) =>
    ArvexClient.getArtifactUrl(artifact, await Authentication.getAccessToken(), signal);

  const validateArtifactChecksum = measured(
    'validateArtifactChecksum',
    async (key: string, expected: string, path: string) => {
      const received = await fileSystem.getFileMD5Checksum(path);
      if (received.toLowerCase() === expected.toLowerCase()) return;
      analyticsEventLogger?.logStatusError(
        'ArvexArtifactMd5Validation',
        'IsArvexArtifactMd5Valid',
        key,
        received,
      );
      throw new Error(
        `Invalid MD5 checksum for artifact ${key}. Expected ${expected} but received ${received}`,
      );
    },
  );

  /**
   * Unpacks one file from an archive. The archive gets its own directory, as it may contain
   * anything.
   */
  async function unpack(artifact: ArvexArtifact, archivePath: string, directory: string) {
    const { key, compressedFileName, fileExtension } = artifact;
    if (!compressedFileName) {
      throw new Error(
        `Error while decompressing artifact ${key}: compressedFileName entry is null`,
      );
    }
    await fileSystem.unzipFile(archivePath, directory);
    return pathFrom(directory, `${compressedFileName}${fileExtension}`);
  }

  /**
   * Downloads a file. If its checksum is wrong, it's loaded once more. If it's wrong again, the
   * file is used anyway, as the service's checksum may be outdated or have another format.
   */
  async function download(artifact: ArvexArtifact, { downloadUrl, checksum }: ArtifactMetadata) {
    const { key, compressed, fileExtension } = artifact;
    const directory = await getDirectory();

    async function fetchAndCheck(bail: (error: unknown) => never, attempt: number) {
      const file = openWorkingFile(fileSystem, directory);
      const unpacked = openWorkingFile(fileSystem, directory);
      try {
        await assetDownloader
          .downloadAssetWithTimeoutAndRetry({
            assetName: file.name,
            dirName,
            url: downloadUrl,
            timeoutMillis: DOWNLOAD_TIME_LIMIT,
          })
          .catch(bail);
        if (checksum) {
          await validateArtifactChecksum(key, checksum.md5, file.path).catch((error: unknown) => {
            if (attempt === 1) throw error;
            logger.warn(describeError(error));
          });
        }
        const usable = compressed ? await unpack(artifact, file.path, unpacked.path) : file.path;
        if (
          fileExtension === '.json' &&
          !Array.isArray(await fileSystem.fetchLocalJsonFile(usable))
        ) {
          throw new Error(`The artifact ${key} is no list`);
        }
        const path = pathFrom(directory, getFileName(artifact));
        await fileSystem.renameFile(usable, path);
        return path;
      } finally {
        await Promise.all([file.discard(), unpacked.discard()]);
      }
    }

    return retry(fetchAndCheck, {
      retries: 1,
      shouldRetry: () => !signal?.aborted,
      onRetry: (error) => logger.warn(`${key} is fetched once more: ${describeError(error)}`),
    });
  }

  async function findCached(artifact: ArvexArtifact): Promise<string | undefined> {
    const path = pathFrom(await getDirectory(), getFileName(artifact));
    return (await fileSystem.exists(path)) ? path : undefined;
  }

  async function findAllOf({ key, fileExtension }: ArvexArtifact): Promise<string[]> {
    const directory = await getDirectory();
    const names = await fileSystem.getFileListInDir(directory);
    return names
      .filter((name) => name.startsWith(prefixOf(key)) && name.endsWith(fileExtension))
      .map((name) => pathFrom(directory, name));
  }

  async function removeOthers(artifact: ArvexArtifact, kept: string) {
    try {
      const others = (await findAllOf(artifact)).filter((path) => path !== kept);
      await Promise.all(others.map((path) => fileSystem.unlink(path)));
    } catch (error) {
      logger.error(`Older files of ${artifact.key} could not be removed: ${describeError(error)}`);
    }
  }

  async function fetchLatest(artifact: ArvexArtifact): Promise<string> {
    const metadata = await getArtifactMetaData(artifact);
    const latest = { ...artifact, identifier: metadata.arvexArtifactIdentifier };
    const path = (await findCached(latest)) ?? (await download(latest, metadata));
    void removeOthers(latest, path);
    return path;
  }

  async function fetchModel(key: AiwModelKey): Promise<string> {
    const artifact = ArvexClient.getArtifactFromModelKey(key);
    const path =
      (await findCached(artifact)) ??
      (await download(artifact, await getArtifactMetaData(artifact)));
    void removeOthers(artifact, path);
    return path;
  }

  async function findOlder(artifact: ArvexArtifact): Promise<string> {
    const [path] = await findAllOf(artifact);
    if (path) return path;
    throw new Error('No fitting files in cache');
  }

  /** Counts and times each call, and logs failures. */
  async function follow(
    failure: string,
    metric: AiwMetricName | undefined,
    find: () => Promise<string>,
  ): Promise<string> {
    try {
      return await (metric ? measured(metric, find) : find)();
    } catch (error) {
      logger.error(`${failure}: ${describeError(error)}`);
      throw error;
    }
  }

  return {
    cacheLatestArtifactByKey: (artifact) =>
      follow(`Failed to fetch artifact for key ${artifact.key}`, 'cacheLatestArtifactByKey', () =>
        fetchLatest(artifact),
      ),
    fetchModelArtifactFromKey: (key, metric) =>
      follow(`Failed to fetch model artifact with key ${key}`, metric, () => fetchModel(key)),
    getOlderCacheFilePath: (artifact) =>
      follow(
        `Failed to find an older file for key ${artifact.key}`,
        'cacheLatestArtifactByKey',
        () => findOlder(artifact),
      ).catch(() => undefined),
  };
}
