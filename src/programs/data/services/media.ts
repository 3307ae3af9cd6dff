import { dispatch, getActionCreators } from '#core/store';
import { MediaMetadataClient } from '#platform/media-metadata';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { describeError, Log } from '#platform/utilities';
import { getLabDomain, type ActivitySessionDetailPage } from '#programs/base';

import { DataManagementMetrics, measureData } from '../metrics';
import { createSliceMemory } from '../sliceMemory';
import { getActivitySessionDetailPageInternal } from './catalog';

/**
 * Finds addresses by asset id. Pictures that can't be found have no entry, and are asked for again.
 */
async function findAddresses(assetIds: readonly string[]): Promise<ReadonlyMap<string, string>> {
  try {
    const addresses = await MediaMetadataClient.getImageSrcMapForAssetIds(assetIds);
    const missing = assetIds.filter((id) => !addresses.has(id));
    DataManagementMetrics.recordCounter('MediaMetadata', 'NoMissingAsset', missing.length ? 0 : 1);
    if (missing.length > 0) {
      Log.error(
        CLOUD_LAB_TAG,
        `Could not retrieve some media assets from MediaMetadataService: ${missing.join(',')}`,
      );
    }
    return addresses;
  } catch (error) {
    Log.error(
      CLOUD_LAB_TAG,
      `Encountered an error while getImageSrcMapForAssetIds for asset ids: ${JSON.stringify(assetIds)} with error: ${describeError(error)}`,
    );
    return new Map();
  }
}

async function addAddresses(assetIds: readonly string[]): Promise<void> {
  const { lifetime } = getLabDomain();
  const addresses = await findAddresses(assetIds);
  // After a change of person, the pictures would tell the next one which programs these were.
  if (addresses.size === 0 || getLabDomain().lifetime !== lifetime) return;
  dispatch(getActionCreators().setLabImageIdsToSrc(addresses));
}

/**
 * Running requests by asset id, as several pages that load at once often name the same pictures.
 */
const getUnderWay = createSliceMemory(() => new Map<string, Promise<void>>());

/** Finds the addresses of pictures that the slice doesn't know, and adds them. It never rejects. */
export const updateMediaAssets = measureData('MediaMetadataGetAssets')(async (
  assetIds: readonly (string | undefined)[],
): Promise<void> => {
  const { labImageIdsToSrc } = getLabDomain();
  const underWay = getUnderWay();
  const unknown = assetIds
    .filter((id) => id !== undefined)
    .filter((id) => !labImageIdsToSrc.has(id));
  const unasked = unknown.filter((id) => !underWay.has(id));
  if (unasked.length > 0) {
    const added = addAddresses(unasked).finally(() => {
      for (const id of unasked) underWay.delete(id);
    });
    for (const id of unasked) underWay.set(id, added);
  }
  await Promise.all(unknown.flatMap((id) => underWay.get(id) ?? []));
});

/**
 * Loads what the page of an activity session shows of its workout, with the pictures' addresses.
 */
export async function getActivitySessionDetailPage(
  contentId: string,
): Promise<ActivitySessionDetailPage> {
  const page = await getActivitySessionDetailPageInternal('activitySessionPage', contentId);
  const { contentImage, provider } = page;
  const assetIds = [contentImage, provider?.logoAsset].filter((id) => id !== undefined);
  if (assetIds.length > 0) await updateMediaAssets(assetIds);

  const addressOf = (id = '') => getLabDomain().labImageIdsToSrc.get(id) ?? '';
  return {
    ...page,
    contentImage: addressOf(contentImage),
    provider: provider && { ...provider, logoAsset: addressOf(provider.logoAsset) },
  };
}
