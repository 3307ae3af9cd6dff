import type { CatalogVideo, HostedAssets } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { MediaMetadataClient } from '#platform/media-metadata';

import { isPlaceholderMediaId, PLACEHOLDER_VIDEO } from './placeholders';

const log = AiwLogger.withTag('MediaResolver');

type Addresses = ReadonlyMap<string, string>;

/** The service treats clips, captions and sounds all as videos. */
async function findFilms(mediaIds: Iterable<string>): Promise<Addresses> {
  const films = await MediaMetadataClient.getVideoMetadataMapForAssetIds(mediaIds);
  return new Map([...films].map(([mediaId, { location }]) => [mediaId, location]));
}

const findImages = (mediaIds: Iterable<string>): Promise<Addresses> =>
  MediaMetadataClient.getImageSrcMapForAssetIds(mediaIds);

/** The id in the media service. All placeholders share one video. */
const publishedIdOf = (mediaId: string) =>
  isPlaceholderMediaId(mediaId) ? PLACEHOLDER_VIDEO.videoMediaId : mediaId;

function resolverOf(find: (mediaIds: Iterable<string>) => Promise<Addresses>) {
  return async (mediaIds: readonly string[]): Promise<HostedAssets> => {
    const named = mediaIds.filter((mediaId) => mediaId !== '');
    if (named.length < mediaIds.length) log.warn('Some media have no ID, and are left out');

    const addresses = await find(new Set(named.map(publishedIdOf)));
    return new Map(
      named.map((assetId) => [
        assetId,
        {
          assetId,
          hostedUri: addresses.get(publishedIdOf(assetId)) ?? null,
          localUri: null,
          shouldBeCached: false,
        },
      ]),
    );
  };
}

const resolveFilms = resolverOf(findFilms);
const resolveImageMediaUris = resolverOf(findImages);

/**
 * Finds the addresses of media. If the service doesn't know one, it has no `hostedUri`. Rejects if
 * the request fails.
 */
export const MediaResolver = {
  resolveVideoMediaUris: resolveFilms,
  resolveCaptionsUris: resolveFilms,
  resolveSoundMediaUris: resolveFilms,
  resolveImageMediaUris,

  /**
   * For developers: returns each clip with the addresses of its video and its first frame, if it
   * has them.
   */
  async debugResolveAssets<
    Video extends Pick<CatalogVideo, 'videoMediaId' | 'videoFirstFrameMediaId'>,
  >(videos: readonly Video[]): Promise<(Video & { videoUri?: string; ffUri?: string })[]> {
    const [films, images] = await Promise.all([
      resolveFilms(videos.map(({ videoMediaId }) => videoMediaId)),
      resolveImageMediaUris(videos.map(({ videoFirstFrameMediaId }) => videoFirstFrameMediaId)),
    ]);
    return videos.map((video) => ({
      ...video,
      videoUri: films.get(video.videoMediaId)?.hostedUri ?? undefined,
      ffUri: images.get(video.videoFirstFrameMediaId)?.hostedUri ?? undefined,
    }));
  },
};
