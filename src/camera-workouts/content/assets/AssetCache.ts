import type { HostedAssets } from '#camera-workouts/slice';
import type { MockCamVideoTypes } from '#camera-workouts/vocabulary';

/** The media of workouts, as files in one directory. The store learns of each. */
export interface AssetCache {
  /** Makes the directory, and answers with its path. */
  validateAssetDir(): Promise<string>;
  /** One after the other, the lowest priority first. */
  cacheAssets(
    kind: 'images' | 'videos' | 'captions' | 'sounds',
    assets: HostedAssets,
    priorities?: ReadonlyMap<string, number>,
  ): Promise<void>;
  /** For developers: the films that stand in for the person. */
  downloadMockCamVideos(kind: MockCamVideoTypes): Promise<void>;
  dispose(): void;
}
