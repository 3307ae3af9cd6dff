import { aiwMetricsClient, type AiwMetricName, type BaseServices } from '#camera-workouts/base';
import { describeError, getAppBuildType } from '#platform/utilities';

import { ArvexArtifacts, type ArvexArtifact } from '../downloads/artifacts';
import type { ArvexCache } from '../downloads/ArvexCache';

type Services = Pick<BaseServices, 'logger' | 'fileSystem'> & { artifactCache: ArvexCache };

/** Loads the newest collection. If that fails, uses an older one on the phone. */
export function fetchCollection<Entry>(
  { logger: log, fileSystem, artifactCache }: Services,
  collection: ArvexArtifact,
  metric: AiwMetricName,
  parse: (content: unknown) => Entry[],
): Promise<Entry[]> {
  const isTest = collection === ArvexArtifacts.TEST_VIDEO_COLLECTION;
  const artifact = isTest ? collection : { ...collection, filter: { build: [getAppBuildType()] } };

  /**
   * Reads a collection. A file that can't be read is deleted, as later workouts would use it again.
   */
  async function loadCollectionFile(path: string): Promise<Entry[] | undefined> {
    try {
      return parse(await fileSystem.fetchLocalJsonFile(path));
    } catch (error) {
      log.error(`The collection at ${path} can't be read: ${describeError(error)}`);
      await fileSystem.unlink(path);
      return undefined;
    }
  }

  async function load(find: (wanted: ArvexArtifact) => Promise<string | undefined>) {
    for (let attempt = 1; attempt <= 2; attempt += 1) {
      const path = await find(artifact);
      if (!path) return undefined;
      const entries = await loadCollectionFile(path);
      if (entries) return entries;
    }
    return undefined;
  }

  return aiwMetricsClient.successAndTimeDecorateAsync(metric, async () => {
    log.info(`Fetching collection file with key ${artifact.key}`);
    let cause: unknown;
    const newest = await load(artifactCache.cacheLatestArtifactByKey).catch(
      (error: unknown) => void (cause = error),
    );
    const entries = newest ?? (await load(artifactCache.getOlderCacheFilePath));
    if (entries) return entries;
    throw new Error(`There is no collection for ${artifact.key}`, { cause });
  })();
}
