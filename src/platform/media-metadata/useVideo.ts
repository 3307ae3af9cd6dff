import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { createCustomError } from '#platform/utilities';

import type { VideoMetadata } from './assets';
import { MediaMetadataClient } from './MediaMetadataClient';

const UnknownVideoError = createCustomError('UnknownVideoError');

type Videos = Promise<ReadonlyMap<string, VideoMetadata>>;

/** The request that is about to leave: what is shown side by side is asked for at once. */
let next: { ids: Set<string>; videos: Videos } | undefined;

async function sendNext(ids: ReadonlySet<string>): Videos {
  await Promise.resolve();
  next = undefined;
  return MediaMetadataClient.getVideoMetadataMapForAssetIds(ids);
}

async function findVideo(id: string): Promise<VideoMetadata> {
  if (!next) {
    const ids = new Set<string>();
    next = { ids, videos: sendNext(ids) };
  }
  next.ids.add(id);

  const video = (await next.videos).get(id);
  if (!video) throw new UnknownVideoError(`The media service doesn't know the video ${id}.`);
  return video;
}

/** Where the video with this asset id is. One that can't be found is asked for again by itself. */
export function useVideo(id: string) {
  return useAsyncLoader(useCallback(() => findVideo(id), [id]));
}
