/*
 * Downloads a set of models through the cache, all at once, and returns them as a map from key to
 * asset. Each asset has the address of a local file and no hosted one.
 */
import type { BaseServices } from '#camera-workouts/base';
import type { HostedAssets } from '#camera-workouts/slice';
import type { WaiPrecondition } from '#camera-workouts/vocabulary';

import type { AiwModelKey } from '../downloads/artifacts';
import type { ArvexCache } from '../downloads/ArvexCache';
import { callPatiently } from './callPatiently';

type Services = Pick<BaseServices, 'preconditions' | 'signal'>;

/** Loads all models. */
export async function fetchModels(
  { preconditions, signal }: Services,
  cache: ArvexCache,
  precondition: WaiPrecondition,
  keys: readonly AiwModelKey[],
): Promise<HostedAssets> {
  async function fetchModel(assetId: AiwModelKey) {
    const localUri = await cache.fetchModelArtifactFromKey(assetId, 'cacheLatestArtifactByKey');
    return [assetId, { assetId, localUri, hostedUri: null, shouldBeCached: true }] as const;
  }

  preconditions.startProcessing(precondition);
  const models = await Promise.all(keys.map((key) => callPatiently(signal, () => fetchModel(key))));
  // Reached only once every model has loaded. A single failed download rejects Promise.all, so
  // this line is skipped and the error goes to the caller.
  preconditions.resolve(precondition);
  return new Map(models);
}
