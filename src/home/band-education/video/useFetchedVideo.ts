/*
 * Finds the metadata of one tutorial video by its id, through a cached request for the whole set.
 * The hook has no loading flag in its state: it compares the id of the last answer with the one
 * asked for. Clearing the answer is therefore enough to start a new search.
 */
import { useEffect, useState } from 'react';

import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';
import {
  cache,
  describeError,
  Log,
  onInternetReachable,
  THIRTY_MINUTES_MS,
} from '#platform/utilities';

import { tutorials } from './tutorials';

/** One request serves every card and the tips page. */
const [cachedAccessoryFeedCardsVideoAssets] = cache(
  () =>
    MediaMetadataClient.getVideoMetadataMapForAssetIds(
      Object.values(tutorials).map(({ metadataId }) => metadataId),
    ),
  THIRTY_MINUTES_MS,
);

/**
 * A failed request and an id absent from the map both end as undefined, so the caller needs no
 * error handling.
 */
async function findVideo(id: string): Promise<VideoMetadata | undefined> {
  try {
    return (await cachedAccessoryFeedCardsVideoAssets()).get(id);
  } catch (error) {
    Log.error('AccessoryFeedCards', `The tutorials are unknown: ${describeError(error)}`);
    return undefined;
  }
}

/** Where a tutorial is. One that can't be found is asked for again when the internet comes back. */
export function useFetchedVideo(id: string): [isLoading: boolean, video?: VideoMetadata] {
  // The id is kept with the answer so that a change from 'a' to 'b' counts as loading in that same
  // draw, and the video of 'a' is never returned for 'b'.
  const [answer, setAnswer] = useState<{ id: string; video?: VideoMetadata }>();
  const isLoading = answer?.id !== id;
  const isMissing = !isLoading && !answer.video;

  useEffect(() => {
    if (!isLoading) return undefined;
    // The cleanup clears this flag on a new id or unmount, so a late answer is dropped.
    let isWanted = true;
    void findVideo(id).then((video) => isWanted && setAnswer({ id, video }));
    return () => {
      isWanted = false;
    };
  }, [id, isLoading]);

  useEffect(
    () => (isMissing ? onInternetReachable(() => setAnswer(undefined)) : undefined),
    [isMissing],
  );

  return isLoading ? [true] : [false, answer.video];
}
