import type { AiwMetricName } from '#camera-workouts/base';

import type { AiwModelKey, ArvexArtifact } from './artifacts';

/** The artifacts in one directory. What it answers with is a whole file's path, or nothing. */
export interface ArvexCache {
  /** Downloads it unless the newest is there. */
  cacheLatestArtifactByKey(artifact: ArvexArtifact): Promise<string | undefined>;
  fetchModelArtifactFromKey(key: AiwModelKey, metric?: AiwMetricName): Promise<string | undefined>;
  getOlderCacheFilePath(artifact: ArvexArtifact): Promise<string | undefined>;
}
