import { MediaMetadataClient } from '#platform/media-metadata';
import { cache, THIRTY_MINUTES_MS } from '#platform/utilities';
import { OOBEVideoMetadata } from '#ui/devices';

async function fetchFirstRunVideos() {
  const { rossel, qzv, orvel_device_3 } = OOBEVideoMetadata;
  const assetIds = new Set([rossel, qzv, orvel_device_3].map(({ FirstRun }) => FirstRun.key));
  return MediaMetadataClient.getVideoMetadataMapForAssetIds(assetIds);
}

/**
 * The addresses of the first-run videos, by asset id. The start page loads them, so that the end
 * page doesn't have to wait.
 */
export const [cachedOobeVideoAssets] = cache(fetchFirstRunVideos, THIRTY_MINUTES_MS);
