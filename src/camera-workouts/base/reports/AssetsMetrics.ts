/*
 * Turns what happens to a workout's clips and sounds into metrics. Successes, failures and
 * latencies go to the shared client at once, while fetched bytes and clip lookups add up in
 * variables that belong to one recorder. Those sums are reported only by
 * recordEndOfSessionMetrics, so it has to come after the last asset call.
 */
import type { RHostedAsset } from '#camera-workouts/slice';
import type { TaggedLogger, VideoType } from '#camera-workouts/vocabulary';

import { aiwMetricsClient as client } from '../files/AiwMetricsClient';
import type { AssetResolveMetrics, met } from '../files/metricNames';

export type AssetMetricName = keyof (typeof met)['Assets'];

/** Metrics about clips and sounds. Times are in milliseconds, and sizes in bytes. */
export interface AssetsMetrics {
  recordAssetCached(
    name: AssetMetricName,
    wasCached: boolean,
    fetchTime: number,
    size: number,
    videoKey?: string,
  ): void;
  recordAssetLoaded(
    name: AssetMetricName,
    loadTime: number,
    isLocal: boolean,
    shouldBeCached: boolean,
  ): void;
  recordAssetLoadFailed(name: AssetMetricName): void;
  /** Records whether a sound or clip has loaded after it was reloaded. */
  recordLoadAfterReload(kind: 'audio' | 'video', hasSucceeded: boolean): void;
  recordMediaResolvedStats(
    name: keyof typeof AssetResolveMetrics,
    assets: ReadonlyMap<string, RHostedAsset>,
  ): void;
  videoLoadedAfterSkip(milliseconds: number): void;
  videoFoundInCollection(kind: VideoType | 'filler_cue'): void;
  /** Records that no clip fits, although the full collection had one. */
  videoNotFoundAlthoughExits(kind: VideoType | 'filler_cue'): void;
  recordEndOfSessionMetrics(): void;
}

export function createAssetsMetrics(log: TaggedLogger): AssetsMetrics {
  let fetchedBytes = 0;
  let found = 0;
  let missing = 0;

  return {
    recordAssetCached(name, wasCached, fetchTime, size, videoKey) {
      // A cached asset is only counted, and its size and fetch time are ignored. If 300 bytes are
      // fetched and another asset of 500 bytes was already cached, the session total grows by 300.
      if (wasCached) return client.recordCount(name, 'AlreadyCached');
      log.verbose(`Fetched ${videoKey ?? name}: ${size} bytes in ${fetchTime} ms`);
      fetchedBytes += size;
      client.recordCount(name, 'Cached');
    },
    recordAssetLoaded(name, loadTime, isLocal, shouldBeCached) {
      client.recordSuccess(name);
      client.recordLatency(name, loadTime);
      // Counts a load that wasn't local although the asset belongs in the cache.
      if (shouldBeCached && !isLocal) client.recordCount(name, 'NotYetCached');
    },
    recordAssetLoadFailed: client.recordFailure,
    recordLoadAfterReload: (kind, hasSucceeded) =>
      client.recordCount(
        kind === 'audio' ? 'audioLoad' : 'videoLoadStream',
        hasSucceeded ? 'LoadedAfterReload' : 'FailedAfterReload',
      ),
    recordMediaResolvedStats(name, assets) {
      // An empty map has nothing unresolved and so counts as a success. One null address fails the
      // whole batch, and however many are null, a single failure is recorded.
      const unresolved = [...assets.values()].filter(({ hostedUri }) => hostedUri === null).length;
      if (unresolved === 0) return client.recordSuccess(name);
      log.warn(`${name}: ${unresolved} of ${assets.size} have no address`);
      client.recordFailure(name);
    },
    videoLoadedAfterSkip: (milliseconds) =>
      client.recordLatency('videoLoadedAfterSkip', milliseconds),
    // The kind is ignored, because found clips only enter the total in the closing log line.
    videoFoundInCollection: () => void (found += 1),
    videoNotFoundAlthoughExits(kind) {
      missing += 1;
      client.recordCount('mandatoryVideoNotFound', kind);
    },
    recordEndOfSessionMetrics() {
      log.info(`Clips: ${found} found, ${missing} left out of this workout's collection`);
      // The sum isn't reset here, so a second call would record the same bytes again.
      client.recordCounter('downloadAsset', 'AssetSize', fetchedBytes);
    },
  };
}
