import { ComponentTag, type BaseServices } from '#camera-workouts/base';
import {
  aiwActionCreators,
  getAiwState,
  UnresolvedVideoAssetFromVideo,
  type CatalogVideo,
  type RUnresolvedVideoAsset,
} from '#camera-workouts/slice';
import { dispatch } from '#core/store';
import { createSerialQueue, describeError } from '#platform/utilities';

import { findAnotherTake } from '../collections/reduceVideoCollection';
import { assetUriOf } from './addresses';

/**
 * Loads other takes of clips that have played, so that the trainer doesn't repeat themselves. If a
 * take can't be loaded, it's skipped.
 */
export function createMoreClips(
  { logger, signal }: Pick<BaseServices, 'logger' | 'signal'>,
  fetchClip: (asset: RUnresolvedVideoAsset) => Promise<void>,
): (played: CatalogVideo) => void {
  const log = logger.withTag(ComponentTag.OngoingFetchWorker);
  const inTurn = createSerialQueue();
  const tried = new Set<string>();

  async function add(video: CatalogVideo) {
    if (signal.aborted) return;
    try {
      await fetchClip({ ...UnresolvedVideoAssetFromVideo(video), shouldBeCached: true });
      if (signal.aborted) return;
      if (!assetUriOf(getAiwState().assets.videos, video.videoMediaId)) {
        throw new Error('It has no address');
      }
      dispatch(aiwActionCreators.addToReducedVideoCollection(video));
      log.info(`Added to video collection: ${video.descriptiveName}`);
    } catch (error) {
      if (signal.aborted) return;
      log.error(`Failed to fetch ${video.descriptiveName}: ${describeError(error)}`);
    }
  }

  return function fetchMoreAssetsLike(played) {
    const { workoutVideoCollection, reducedVideoCollection } = getAiwState().assets;
    const untried = workoutVideoCollection.filter(({ videoMediaId }) => !tried.has(videoMediaId));
    const video = findAnotherTake(played, untried, reducedVideoCollection);
    if (!video) return;
    log.debug(`Adding asset to fetch queue ${video.descriptiveName}`);
    tried.add(video.videoMediaId);
    void inTurn(() => add(video));
  };
}
