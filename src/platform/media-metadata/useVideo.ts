import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { cache, createCustomError, THIRTY_MINUTES_MS } from '#platform/utilities';

import type { VideoMetadata } from './assets';
import { MediaMetadataClient } from './MediaMetadataClient';

const UnknownVideoError = createCustomError('UnknownVideoError');

type VideoSet = () => Promise<ReadonlyMap<string, VideoMetadata>>;

/**
 * Creates a set of related videos. A single request finds them all, so that only the first takes
 * time.
 */
export function createVideoSet(getIds: () => Iterable<string>): VideoSet {
  const [findAll] = cache(
    async () => MediaMetadataClient.getVideoMetadataMapForAssetIds(getIds()),
    THIRTY_MINUTES_MS,
  );
  return findAll;
}

/**
 * Finds the address of a video by its asset id. If it belongs to a set, the whole set is loaded. A
 * request that fails is repeated, as described at `useAsyncLoader`.
 */
export function useVideo(id: string, set?: VideoSet) {
  return useAsyncLoader(
    useCallback(async () => {
      const videos = await (set?.() ?? MediaMetadataClient.getVideoMetadataMapForAssetIds([id]));
      const video = videos.get(id);
      if (!video) throw new UnknownVideoError(`The media service doesn't know the video ${id}.`);
      return video;
    }, [id, set]),
  );
}
