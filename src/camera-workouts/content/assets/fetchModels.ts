import type { BaseServices } from '#camera-workouts/base';
import type { HostedAssets } from '#camera-workouts/slice';
import type { WaiPrecondition } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';

import type { AiwModelKey } from '../downloads/artifacts';
import type { ArvexCache } from '../downloads/ArvexCache';
import { callPatiently } from './callPatiently';

type Services = Pick<BaseServices, 'logger' | 'preconditions' | 'signal'>;

/** All of them, or nothing. */
export async function fetchModels(
  { logger: log, preconditions, signal }: Services,
  cache: ArvexCache,
  precondition: WaiPrecondition,
  keys: readonly AiwModelKey[],
): Promise<HostedAssets | undefined> {
  async function fetchModel(assetId: AiwModelKey) {
    const localUri = await cache.fetchModelArtifactFromKey(assetId);
    if (!localUri) throw new Error(`The model ${assetId} is missing`);
    return [assetId, { assetId, localUri, hostedUri: null, shouldBeCached: true }] as const;
  }

  preconditions.startProcessing(precondition);
  try {
    const models = await Promise.all(
      keys.map((key) => callPatiently(signal, () => fetchModel(key))),
    );
    preconditions.resolve(precondition);
    return new Map(models);
  } catch (error) {
    if (!signal.aborted) log.error(`Models can't be had: ${describeError(error)}`);
    return undefined;
  }
}
