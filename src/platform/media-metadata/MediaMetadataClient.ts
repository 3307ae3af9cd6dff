import { createCustomError } from '#platform/utilities';

import type { VideoMetadata } from './assets';
import type { getMediaMetadataMapForAssetIds } from './getMediaMetadataMapForAssetIds';

interface Resolver {
  getMediaMetadataMapForAssetIds: typeof getMediaMetadataMapForAssetIds;
}

const MediaMetadataClientMissingError = createCustomError('MediaMetadataClientMissingError');

let installed: Resolver | undefined;

export function setMediaMetadataClient(client: Resolver): void {
  installed = client;
}

function resolver(): Resolver {
  if (installed) return installed;
  throw new MediaMetadataClientMissingError('Media were asked for before `setClient` has run.');
}

/**
 * Content names its videos and images by asset id, and this tells where they are. An id that the
 * service doesn't know has no entry; a request that fails rejects.
 */
export const MediaMetadataClient = {
  async getVideoMetadataMapForAssetIds(
    assetIds: Iterable<string>,
  ): Promise<Map<string, VideoMetadata>> {
    return resolver().getMediaMetadataMapForAssetIds(assetIds, 'JWPlayer');
  },

  /** Gives each image's address. */
  async getImageSrcMapForAssetIds(assetIds: Iterable<string>): Promise<Map<string, string>> {
    const images = await resolver().getMediaMetadataMapForAssetIds(assetIds, 'Mediora');
    return new Map([...images].map(([assetId, { location }]) => [assetId, location]));
  },
};
