import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { cache, createCustomError, THIRTY_MINUTES_MS } from '#platform/utilities';

import type { VideoMetadata } from './assets';
import { MediaMetadataClient } from './MediaMetadataClient';

const UnknownVideoError = createCustomError('UnknownVideoError');

type VideoSet = () => Promise<ReadonlyMap<string, VideoMetadata>>;

/** Videos that belong together. One request finds them all, so that only the first is waited for. */
export function createVideoSet(getIds: () => Iterable<string>): VideoSet {
  const [findAll] = cache(
    async () => MediaMetadataClient.getVideoMetadataMapForAssetIds(getIds()),
    THIRTY_MINUTES_MS,
  );
  return findAll;
}

/**
 * Where the video with this asset id is, which is asked for with its set if it has one. One that
 * can't be found is asked for again by itself.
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
