import type { FileSystem } from '#camera-workouts/base';
import { ArvexArtifacts, createArvexCache, type AssetDownloader } from '#camera-workouts/content';
import { AiwLogger, DirNames } from '#camera-workouts/vocabulary';

/** Answers with the path of the newest one, else of one that the phone still has. */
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

  for (const find of [cacheLatestArtifactByKey, getOlderCacheFilePath]) {
    const path = await find(artifact);
    if (path) {
      AiwLogger.info(`Collection cached from arvex. filePath: ${path}`);
      return path;
    }
  }
  const reason =
    'File paths returned from cacheLatestArtifactByKey and getOlderCacheFilePath are null';
  AiwLogger.error(`Could not fetch collection file for ${key}. error: ${reason}`);
  throw new Error(reason);
}
