import { createCustomError, range } from '#platform/utilities';

import type { AssetItemMap, VideoMetadata } from './assets';
import {
  type getMediaMetadataMapForAssetIds,
  MAX_ASSET_BATCH_SIZE,
} from './getMediaMetadataMapForAssetIds';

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

/** Loads all assets, in as many requests as needed. */
async function resolveAll<Type extends keyof AssetItemMap>(
  assetIds: Iterable<string>,
  type: Type,
): Promise<[string, NonNullable<AssetItemMap[Type]>][]> {
  const { getMediaMetadataMapForAssetIds: resolve } = resolver();
  const ids = [...new Set(assetIds)];
  const batches = range(0, Math.ceil(ids.length / MAX_ASSET_BATCH_SIZE)).map((index) =>
    ids.slice(index * MAX_ASSET_BATCH_SIZE, (index + 1) * MAX_ASSET_BATCH_SIZE),
  );
  const maps = await Promise.all(batches.map((batch) => resolve(batch, type)));
  return maps.flatMap((map) => [...map]);
}

/**
 * Finds the addresses of videos and images, which contents name by asset ids. Unknown ids have no
 * entry. Rejects if a request fails.
 */
export const MediaMetadataClient = {
  async getVideoMetadataMapForAssetIds(
    assetIds: Iterable<string>,
  ): Promise<Map<string, VideoMetadata>> {
    return new Map(await resolveAll(assetIds, 'JWPlayer'));
  },

  /** Gets the address of each image. */
  async getImageSrcMapForAssetIds(assetIds: Iterable<string>): Promise<Map<string, string>> {
    const images = await resolveAll(assetIds, 'Mediora');
    return new Map(images.map(([assetId, { location }]) => [assetId, location]));
  },
};
