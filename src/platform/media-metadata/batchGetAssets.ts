/*
 * Sends a list of asset ids in one POST request and returns the records of those that were found.
 * `onSuccess` compares the answer with the ids that were asked for, and the host and the pool are
 * read from the build settings through functions.
 */
import * as v from 'valibot';

import { apiToImplementation, requestMethods } from '#platform/signed-requests';
import { buildSettings, readableItemsOf } from '#platform/utilities';

import { AssetMetadata } from './assets';
import { DataManagementMetrics, log, LOG_TAG } from './reporting';

/** Loads assets. Those that the service doesn't know are logged and left out. */
export const batchGetAssets = apiToImplementation(
  {
    method: requestMethods.POST,
    name: 'batchGetAssetAPI',
    path: '/v1/iam/batch-get/assets',
    onArgs: (assetIds: readonly string[]) => ({ body: JSON.stringify({ assetIds }) }),
    answer: v.object({ successes: readableItemsOf('pictures and films', AssetMetadata) }),
    onSuccess({ successes }, assetIds) {
      // The comparison goes by id, so the order of the answer doesn't matter. An unresolved id
      // that was passed twice is also named twice in the log.
      const missing = assetIds.filter((id) => !successes.some(({ assetId }) => assetId === id));
      if (missing.length > 0) log.warn(`Could not resolve the assets ${missing.join(', ')}`);
      return successes;
    },
    metrics: DataManagementMetrics,
  },
  () => buildSettings.get('mediaMetadataHost'),
  LOG_TAG,
  () => ({
    id: buildSettings.get('mediaMetadataPoolId'),
    region: buildSettings.get('mediaMetadataPoolRegion'),
  }),
);
