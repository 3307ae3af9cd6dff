/*
 * Looks up the addresses of media ids, writes them to the store and records the outcome in the
 * metrics. For clips, the videos, still frames and captions are looked up side by side, and ids
 * that already have a hosted address in the store are skipped. Sounds are looked up each time. A
 * failed lookup of videos, frames or sounds reaches the caller, while one of captions ends here.
 */
import type { BaseServices, MetricClients } from '#camera-workouts/base';
import {
  aiwActionCreators,
  getAiwState,
  type CatalogSound,
  type HostedAssets,
  type RUnresolvedVideoAsset,
} from '#camera-workouts/slice';
import { dispatch } from '#core/store';
import { describeError, guardNotNull } from '#platform/utilities';

import { MediaResolver } from '../downloads/MediaResolver';
import { callPatiently } from './callPatiently';

export interface ResolvedClips {
  images: HostedAssets;
  videos: HostedAssets;
}

export type ResolutionServices = Pick<BaseServices, 'logger' | 'signal'> & {
  metrics: Pick<MetricClients, 'assets'>;
};

/**
 * The ids that still need an address. Others keep theirs, and the file that may have been loaded
 * since.
 */
const withoutResolved = (mediaIds: readonly string[], known: HostedAssets) =>
  mediaIds.filter((mediaId) => mediaId !== '' && !known.get(mediaId)?.hostedUri);

async function resolveVideoAssets(
  { metrics, signal, logger: log }: ResolutionServices,
  assets: readonly RUnresolvedVideoAsset[],
): Promise<ResolvedClips> {
  const known = getAiwState().assets;
  // An entry that has a local file but no hosted address still counts as unresolved.
  const videoIds = withoutResolved(
    assets.map(({ videoMediaId }) => videoMediaId),
    known.videos,
  );
  // A missing last frame becomes an empty id, which withoutResolved drops before the request.
  const frameIds = assets.flatMap(({ firstFrameMediaId, lastFrameMediaId = '' }) => [
    firstFrameMediaId,
    lastFrameMediaId,
  ]);
  log.info(`Already resolved videos: ${assets.length - videoIds.length}`);

  const [hosted, images] = await callPatiently(signal, () =>
    Promise.all([
      MediaResolver.resolveVideoMediaUris(videoIds),
      MediaResolver.resolveImageMediaUris(withoutResolved(frameIds, known.images)),
    ]),
  );
  // The wish to save a clip is known only from the assets, so it's carried over to the resolved
  // entries by id. If a clip is listed twice with different wishes, one that asks for saving is
  // enough.
  const cachedIds = new Set(
    assets.filter(({ shouldBeCached }) => shouldBeCached).map(({ videoMediaId }) => videoMediaId),
  );
  const videos = new Map(
    [...hosted].map(([id, asset]) => [id, { ...asset, shouldBeCached: cachedIds.has(id) }]),
  );
  dispatch(aiwActionCreators.updateImageAssets(images));
  dispatch(aiwActionCreators.updateVideoAssets(videos));
  metrics.assets.recordMediaResolvedStats('imageResolve', images);
  metrics.assets.recordMediaResolvedStats('videoResolve', videos);
  return { images, videos };
}

/** Clips can play without captions, so an error is only logged. */
async function resolveCaptionsAssets(
  { logger: log, metrics, signal }: ResolutionServices,
  assets: readonly RUnresolvedVideoAsset[],
): Promise<void> {
  const ids = withoutResolved(
    assets.map(({ videoM3UMediaId }) => videoM3UMediaId).filter(guardNotNull),
    getAiwState().assets.captions,
  );
  // Without ids there is no request, and neither the store nor the metrics are touched.
  if (ids.length === 0) return;
  try {
    const captions = await callPatiently(signal, () => MediaResolver.resolveCaptionsUris(ids));
    dispatch(aiwActionCreators.updateCaptionsAssets(captions));
    metrics.assets.recordMediaResolvedStats('captionsResolve', captions);
  } catch (error) {
    // Errors after an abort are to be expected, so they aren't logged. The function still returns
    // normally.
    if (signal.aborted) return;
    log.error(`Error when trying to resolve captions assets: ${describeError(error)}`);
  }
}

/**
 * Finds the clips' addresses, and adds them to the store. Clips that already had one aren't
 * returned.
 */
export async function resolveClips(
  services: ResolutionServices,
  assets: readonly RUnresolvedVideoAsset[],
): Promise<ResolvedClips> {
  // This waits for the captions too, so slow ones delay the result, but their failed lookup
  // doesn't reject it.
  const [clips] = await Promise.all([
    resolveVideoAssets(services, assets),
    resolveCaptionsAssets(services, assets),
  ]);
  return clips;
}

export async function resolveSounds(
  { metrics, signal }: ResolutionServices,
  catalogSounds: readonly CatalogSound[],
): Promise<void> {
  const ids = catalogSounds.map(({ mediaId }) => mediaId);
  const sounds = await callPatiently(signal, () => MediaResolver.resolveSoundMediaUris(ids));
  dispatch(aiwActionCreators.updateSoundAssets(sounds));
  metrics.assets.recordMediaResolvedStats('soundResolve', sounds);
}
