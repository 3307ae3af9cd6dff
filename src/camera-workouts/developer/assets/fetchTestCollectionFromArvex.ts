import type { FileSystem } from '#camera-workouts/base';
import { ArvexArtifacts, createArvexCache, type AssetDownloader } from '#camera-workouts/content';
import { AiwLogger, DirNames } from '#camera-workouts/vocabulary';

/**
 * Returns the path of the newest collection. If it can't be loaded, an older one on the phone is
 * used.
 */
export async function fetchTestCollectionFromArvex(
  fileSystem: FileSystem,
  assetDownloader: AssetDownloader,
): Promise<string> {
  const artifact = ArvexArtifacts.CONTENT_TESTING_PAGE_COLLECTION;
  const { key } = artifact;
  AiwLogger.info(`Fetching collection file with key ${key}`);
  const { cacheLatestArtifactByKey, getOlderCacheFilePath } = createArvexCache({
    dirName: DirNames.ASSET_COLLECTION,
    logger: AiwLogger,
    fileSystem,
    assetDownloader,
  });

  try {
    return await cacheLatestArtifactByKey(artifact);
  } catch (error) {
    const older = await getOlderCacheFilePath(artifact);
    if (older) return older;
    throw error;
  }
}
