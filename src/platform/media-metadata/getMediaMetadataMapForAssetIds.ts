import { cacheAssets, findCachedAssets } from './assetCache';
import {
  getAssetItem,
  type AssetItem,
  type AssetItemMap,
  type AssetMetadata,
  type AssetType,
} from './assets';
import { batchGetAssets } from './batchGetAssets';
import { AssetItemBatchTooLongError } from './errors';
import { DataManagementMetrics } from './reporting';

/** The maximum number of ids in one call, including cached ones. */
export const MAX_ASSET_BATCH_SIZE = 100;

const CALLER_ID = 'mediaMetadataClient';

async function resolveAssets(assetIds: ReadonlySet<string>): Promise<AssetMetadata[]> {
  if (assetIds.size > MAX_ASSET_BATCH_SIZE) {
    throw new AssetItemBatchTooLongError(
      `${assetIds.size} assets were asked for, and a batch holds ${MAX_ASSET_BATCH_SIZE}.`,
    );
  }

  const cached = await findCachedAssets(assetIds);
  const missing = [...assetIds].filter((id) => !cached.some(({ assetId }) => assetId === id));
  if (missing.length === 0) return cached;

  const fetched = await batchGetAssets(CALLER_ID, missing);
  await cacheAssets(fetched);
  return [...cached, ...fetched];
}

/**
 * Gets each asset's item of this type, by asset id. Assets that have none, or are unknown, are left
 * out.
 */
export function getMediaMetadataMapForAssetIds<Type extends AssetType>(
  assetIds: Iterable<string>,
  assetType: Type,
): Promise<Map<string, NonNullable<AssetItemMap[Type]>>>;
/** Gets each known asset's video, or else its image, by asset id. */
export function getMediaMetadataMapForAssetIds(
  assetIds: Iterable<string>,
): Promise<Map<string, AssetItem>>;
export function getMediaMetadataMapForAssetIds(
  assetIds: Iterable<string>,
  assetType?: AssetType,
): Promise<Map<string, AssetItem>> {
  return DataManagementMetrics.decorateAsync('getMediaMetadataMapForAssetIds')(async () => {
    const items = new Map<string, AssetItem>();
    for (const asset of await resolveAssets(new Set(assetIds))) {
      const item = assetType ? asset.assetItemMap[assetType] : getAssetItem(asset);
      if (item) items.set(asset.assetId, item);
    }
    return items;
  })();
}
