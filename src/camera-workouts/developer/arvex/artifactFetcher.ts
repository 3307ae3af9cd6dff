/*
 * Downloads models, a custom artifact or the asset collections through a cache of its own in the
 * debug directory, and measures how long that takes. The model and custom fetches first remove the
 * directory and then pass through `measure`, which turns a failed download into a result. The
 * collection test goes through `fetchCollection`, which also reads each file. Failures end up in
 * the log and in results or texts, so the page needs no error handling of its own for them.
 */
import { fileSystem, pathFrom } from '#camera-workouts/base';
import {
  AiwModelKey,
  ArvexArtifacts,
  ArvexClient,
  createArvexCache,
  createAssetDownloader,
  type ArvexArtifact,
} from '#camera-workouts/content';
import { AiwLogger, DirNames, perfNow } from '#camera-workouts/vocabulary';
import { describeError, getAppBuildType } from '#platform/utilities';

import { createFetchResult, type FetchResult } from './FetchResult';

const logger = AiwLogger.withTag('ArvexDebugPage');

/**
 * Empties the cache before a measurement, so that files from an earlier fetch don't shorten it.
 * The error is thrown again after logging, which keeps callers from measuring against a directory
 * that is still there.
 */
async function removeDebugDirectory(): Promise<void> {
  const name = DirNames.DEBUG;
  logger.info(`Removing AIW ${name} directory`);
  try {
    const path = pathFrom(await fileSystem.getDomainCachesDir(), name);
    // A directory that doesn't exist, as before the first fetch, counts as removed.
    if (!(await fileSystem.exists(path))) return;
    await fileSystem.unlink(path);
    logger.info(`Removed ${name} directory at ${path}`);
  } catch (error) {
    logger.error(`Failed to remove ${name} directory, [error=${describeError(error)}]`);
    throw error;
  }
}

/** Loads artifacts like a workout, but into a separate directory. */
export function createArtifactFetcher() {
  const assetDownloader = createAssetDownloader({ logger, fileSystem });
  // The cache writes to the same directory that `removeDebugDirectory` deletes, and both names
  // must stay the same for the removal to have an effect.
  const cache = createArvexCache({ dirName: DirNames.DEBUG, logger, fileSystem, assetDownloader });

  // Times one download. A rejected `fetch` becomes an undefined path and so the status `error`,
  // still with the time it took, but a failure to read the file size does reject.
  async function measure(
    artifact: ArvexArtifact,
    fetch: () => Promise<string>,
  ): Promise<FetchResult> {
    const startTime = perfNow();
    const path = await fetch().catch(() => undefined);
    // Read before the file size is asked for, so that step isn't counted. A start at 1000 and a
    // finish at 1450 give 450 ms.
    const finishTime = perfNow();
    const fileSize = path ? await fileSystem.getFileSize(path) : 0;
    const time = finishTime - startTime;
    logger.debug(`Returned path: ${path}. Artifact file size: ${fileSize}. Time: ${time} ms`);
    return { artifact, status: path ? 'completed' : 'error', time, fileSize, finishTime };
  }

  // Resolves to the number of entries in a collection. Errors are logged here with the key and
  // thrown again, so `testCollections` can turn them into its text.
  async function fetchCollection(collection: ArvexArtifact): Promise<number> {
    const { key } = collection;
    const build = getAppBuildType();
    logger.info(`Fetching collection file with key ${key} for build type: ${build}`);
    try {
      // The filter is replaced as a whole: only the app's build type is asked for, whatever the
      // collection's own filter holds.
      const path = await cache.cacheLatestArtifactByKey({
        ...collection,
        filter: { build: [build] },
      });
      logger.info(`Loading collection file for ${key} from ${path}`);
      const entries = await fileSystem.fetchLocalJsonFile(path);
      // Valid JSON that isn't a list would have no meaningful count, so it is treated as a
      // failure.
      if (!Array.isArray(entries)) throw new Error(`The collection ${key} is no list`);
      logger.info(`Local collection file for ${key} was successfully loaded`);
      return entries.length;
    } catch (error) {
      logger.error(`Could not fetch collection file for ${key}. error: ${describeError(error)}`);
      throw error;
    }
  }

  return {
    /** Loads all models, and reports when each starts and ends. */
    async fetchModels(report: (key: AiwModelKey, result: FetchResult) => void): Promise<void> {
      const keys = Object.values(AiwModelKey);
      logger.debug(`Fetching all AIW models. Keys: ${JSON.stringify(keys)}`);
      try {
        // Must finish before the downloads start. They run side by side in one directory, and a
        // removal in between could delete what another has just stored.
        await removeDebugDirectory();
        await Promise.all(
          keys.map(async (key) => {
            const artifact = ArvexClient.getArtifactFromModelKey(key);
            // Each key is reported twice, first as downloading and then with its outcome, so the
            // receiver should replace the entry for the key, not add one.
            report(key, createFetchResult(artifact, 'downloading'));
            report(key, await measure(artifact, () => cache.fetchModelArtifactFromKey(key)));
          }),
        );
      } catch (error) {
        // Reached when the removal, a report or reading a file size fails. The promise still
        // resolves, and if the removal failed no key has been reported at all.
        logger.error(`Error while fetching models: ${describeError(error)}`);
      }
    },

    async fetchCustom(artifact: ArvexArtifact): Promise<FetchResult> {
      logger.debug(`Fetching custom artifact: ${JSON.stringify(artifact)}`);
      try {
        await removeDebugDirectory();
        return await measure(artifact, () => cache.cacheLatestArtifactByKey(artifact));
      } catch (error) {
        logger.error(`Failed to fetch custom artifact: ${describeError(error)}`);
        // Stands in when nothing could be measured, so time, size and finish time are all 0.
        return createFetchResult(artifact, 'error');
      }
    },

    /** Tests the collections, and returns a text for the page. */
    async testCollections(): Promise<string> {
      // The directory isn't removed first here, unlike in the two methods above.
      const startTime = perfNow();
      logger.debug('Fetching asset collection files');
      try {
        // Both collections load at once, so the time below is that of the slower one, not the sum.
        // The first to fail decides the error text.
        const [videos, sounds] = await Promise.all([
          fetchCollection(ArvexArtifacts.VIDEO_COLLECTION),
          fetchCollection(ArvexArtifacts.AUDIO_COLLECTION),
        ]);
        const time = (perfNow() - startTime).toFixed(2);
        logger.debug(`Asset collection successfully fetched within ${time} ms`);
        return `OK: ${time} ms.\n${videos} Videos\n${sounds} Sounds`;
      } catch (error) {
        const reason = describeError(error);
        logger.debug(`Error when fetching or resolving asset collection: ${reason}`);
        return `Error: ${reason}`;
      }
    },
  };
}
