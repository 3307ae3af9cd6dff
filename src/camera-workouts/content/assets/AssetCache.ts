import {
  genStarted,
  pathFrom,
  type AssetMetricName,
  type BaseServices,
  type MetricClients,
} from '#camera-workouts/base';
import { aiwActionCreators, type HostedAssets } from '#camera-workouts/slice';
import { DirNames, type MockCamVideoTypes } from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';
import { dispatch } from '#core/store';
import { describeError, filterMap, withoutQuery } from '#platform/utilities';
import { isFullPhone } from '#ui/strings';

import type { AssetDownloader } from '../downloads/AssetDownloader';
import { filenameFromUrl } from './addresses';
import { callPatiently } from './callPatiently';
import { downloadMockCamVideos } from './downloadMockCamVideos';

/** Saves a workout's media as files in one directory, and updates the store for each. */
export interface AssetCache {
  /**
   * Saves the assets one after another, beginning with the lowest priority number. If one can't be
   * saved, it's played from its address. Stops when the workout ends, or the phone is full.
   */
  cacheAssets(
    kind: CachedKind,
    assets: HostedAssets,
    priorities?: ReadonlyMap<string, number>,
  ): Promise<void>;
  /** Loads the videos that replace the camera's picture, for developers. */
  downloadMockCamVideos(kind: MockCamVideoTypes): Promise<void>;
}

type CachedKind = 'images' | 'videos';

const KINDS: Record<
  CachedKind,
  { update: (assets: HostedAssets) => DomainAction; metric: AssetMetricName }
> = {
  images: { update: aiwActionCreators.updateImageAssets, metric: 'imageLoadFromCache' },
  videos: { update: aiwActionCreators.updateVideoAssets, metric: 'videoLoadFromCache' },
};

/** The priority of assets that have none. */
const DEFAULT_CACHE_PRIORITY = 1000;

type Services = Pick<BaseServices, 'logger' | 'fileSystem' | 'preconditions' | 'signal'> & {
  metrics: Pick<MetricClients, 'assets'>;
  assetDownloader: AssetDownloader;
};

export function createAssetCache(services: Services): AssetCache {
  const { logger: log, fileSystem, metrics, signal, assetDownloader } = services;

  async function validateAssetDir(): Promise<string> {
    const domainCachesDir = await fileSystem.getDomainCachesDir();
    dispatch(aiwActionCreators.setDomainCachesDir(domainCachesDir));
    return fileSystem.mkdir(pathFrom(domainCachesDir, DirNames.ASSETS));
  }

  /** Loads an asset. Addresses with the same file name share a file, so it may already be there. */
  async function fetchAsset(url: string, assetName: string, path: string) {
    const stopWatch = genStarted(`Fetch ${withoutQuery(url)}`);
    const wasCached = await fileSystem.exists(path);
    if (!wasCached) {
      await callPatiently(signal, () =>
        assetDownloader.downloadAssetWithTimeoutAndRetry({
          assetName,
          dirName: DirNames.ASSETS,
          url,
        }),
      );
    }
    return { wasCached, size: await fileSystem.getFileSize(path), fetchTime: stopWatch.stop() };
  }

  /** Finds the assets that can be saved, and their paths on the phone. */
  async function locate(assets: HostedAssets) {
    const directory = await validateAssetDir();
    return filterMap([...assets.values()], (asset) => {
      const { hostedUri } = asset;
      const name = hostedUri && filenameFromUrl(hostedUri);
      return name ? { asset, hostedUri, name, path: pathFrom(directory, name) } : undefined;
    });
  }

  const cacheAssets: AssetCache['cacheAssets'] = async (kind, assets, priorities = new Map()) => {
    log.info(`Caching ${assets.size} ${kind}`);
    const { update, metric } = KINDS[kind];
    const located = await locate(assets);
    const existing = await fileSystem.filesExist(located.map(({ path }) => path));
    if (signal.aborted) return;

    const cached = located.filter(({ path }) => existing.get(path));
    for (const _ of cached) metrics.assets.recordAssetCached(metric, true, 0, 1);
    dispatch(
      update(
        new Map(cached.map(({ asset, path }) => [asset.assetId, { ...asset, localUri: path }])),
      ),
    );
    log.info(`${cached.length} of ${located.length} ${kind} are on the phone already`);

    const priorityOf = ({ asset }: { asset: { assetId: string } }) =>
      priorities.get(asset.assetId) ?? DEFAULT_CACHE_PRIORITY;
    const missing = located
      .filter(({ path }) => !existing.get(path))
      .toSorted((one, other) => priorityOf(one) - priorityOf(other));
    for (const { asset, hostedUri, name, path } of missing) {
      const { assetId } = asset;
      try {
        const { wasCached, size, fetchTime } = await fetchAsset(hostedUri, name, path);
        if (signal.aborted) return;
        const videoKey = kind === 'videos' ? assetId : undefined;
        metrics.assets.recordAssetCached(metric, wasCached, fetchTime, size, videoKey);
        dispatch(update(new Map([[assetId, { ...asset, localUri: path }]])));
      } catch (error) {
        if (signal.aborted) return;
        const address = withoutQuery(hostedUri);
        log.error(`${assetId} stays at ${address}: ${describeError(error)}`);
        // A full phone would load all clips several times, and keep none.
        if (isFullPhone(error)) return;
      }
    }
    log.info(`All ${kind} were tried`);
  };

  return {
    cacheAssets,
    downloadMockCamVideos: (kind) => downloadMockCamVideos(services, cacheAssets, kind),
  };
}
