import { NutritionVideos } from '#nutrition/pictures';
import { MediaMetadataClient } from '#platform/media-metadata';
import type { VideoMetadata } from '#platform/media-metadata';

/**
 * Where one of nutrition's films is, or undefined for any other. One request asks for all of them,
 * and the client remembers its answer for half an hour.
 */
export async function fetchVideoByAssetId(assetId: string): Promise<VideoMetadata | undefined> {
  const videos = await MediaMetadataClient.getVideoMetadataMapForAssetIds(
    NutritionVideos.map(({ key }) => key),
  );
  return videos.get(assetId);
}
