/*
 * Describes the shape of an asset's metadata and derives the types from the same schemas, so that
 * checks and types can't drift apart. An asset may have a video, an image, both or neither, and
 * `getAssetItem` picks the one to use.
 */
import * as v from 'valibot';

import { ifReadable } from '#platform/utilities';

import { AssetTypeUndefinedError } from './errors';

/**
 * An empty address is rejected, so a location that passes has at least one character.
 */
const Address = v.pipe(v.string(), v.nonEmpty());

const Video = v.object({
  id: v.string(),
  /** The address of the playable file. */
  location: Address,
  metadata: ifReadable(
    v.object({
      /** The poster's address. */
      imageLink: ifReadable(Address),
      /** The video's id in the video player. */
      mediaId: ifReadable(v.string()),
    }),
  ),
});

const Image = v.object({ location: Address });

export const AssetItemMap = v.object({ JWPlayer: ifReadable(Video), Mediora: ifReadable(Image) });

export type AssetItemMap = v.InferOutput<typeof AssetItemMap>;
export type AssetType = keyof AssetItemMap;
export type VideoMetadata = v.InferOutput<typeof Video>;
export type ImageItem = v.InferOutput<typeof Image>;
/**
 * Both kinds have a `location`, which can therefore be read without telling them apart.
 */
export type AssetItem = VideoMetadata | ImageItem;

export const AssetMetadata = v.object({ assetId: v.string(), assetItemMap: AssetItemMap });
export type AssetMetadata = v.InferOutput<typeof AssetMetadata>;

/** Gets the asset's video, or else its image. */
export function getAssetItem({ assetItemMap }: AssetMetadata): AssetItem {
  // The video wins if both exist. With neither, the function throws instead of returning
  // undefined.
  const item = assetItemMap.JWPlayer ?? assetItemMap.Mediora;
  if (item) return item;
  throw new AssetTypeUndefinedError(
    'AssetItemMap returned by MMS does not contain JWPlayer or Mediora objects',
  );
}
