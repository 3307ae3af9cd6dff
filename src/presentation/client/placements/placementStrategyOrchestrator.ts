import { ZpcCacheManager } from '../cache/ZpcCacheManager';
import { aggregatePlacements, type Placement } from '../Placement';
import { isSameSlot } from '../Slot';
import type { WidgetRequest } from '../WidgetRequest';
import { combineAsyncGenerators } from './combineAsyncGenerators';
import { customMetadataProviderRegistry } from './customMetadataProviderRegistry';
import { fetchPlacements } from './fetchPlacements';
import { executeInlineStrategy } from './placementStrategyExecutor';

const cacheManager = ZpcCacheManager();

/**
 * Removes old widgets whose provider has delivered new ones, as callers combine a slot's lists and
 * both would show.
 */
function withoutDelivered(stale: Placement, delivered: readonly Placement[]): Placement {
  const providers = new Set(
    delivered
      .filter((placement) => isSameSlot(placement, stale))
      .flatMap(({ widgetPlacements }) => widgetPlacements.map((one) => one.placementProvider)),
  );
  const widgetPlacements = stale.widgetPlacements.filter(
    ({ placementProvider }) => !providers.has(placementProvider),
  );
  return { ...stale, widgetPlacements };
}

async function* runStages(
  { getPlacementsRequest: request, inlinePlacementStrategies = [] }: WidgetRequest,
  throwIfEmptied: () => void,
): AsyncGenerator<Placement[], void> {
  const slots = await customMetadataProviderRegistry.getProvidersForSlot(request.pageSlotMappings);

  yield* combineAsyncGenerators(
    inlinePlacementStrategies.map((strategy) => {
      const metadataList = slots.find((slot) => isSameSlot(slot, strategy))?.metadataList ?? [];
      return executeInlineStrategy(strategy, { metadataList });
    }),
  );

  const { cachedPlacements, expiredOrMissingPlacements, stalePlacements } =
    cacheManager.getPlacementDataFromCache(request, slots);
  yield cachedPlacements;
  if (expiredOrMissingPlacements.length === 0) return;

  const collected: Placement[] = [];
  try {
    for await (const batch of fetchPlacements(expiredOrMissingPlacements, request.requestContext)) {
      collected.push(...batch);
      yield batch;
    }
  } catch (error) {
    if (stalePlacements.length > 0) {
      yield stalePlacements.map((stale) => withoutDelivered(stale, collected));
    }
    throw error;
  }

  throwIfEmptied();
  void cacheManager.writePlacementDataToCache(
    expiredOrMissingPlacements,
    aggregatePlacements(collected),
  );
}

export const placementStrategyOrchestrator = {
  initialize: cacheManager.init,
  clearCache: cacheManager.clearCache,

  /** Returns what the cache has, however old. */
  async recallPlacements({ getPlacementsRequest: request }: WidgetRequest): Promise<Placement[]> {
    const slots = await customMetadataProviderRegistry.getProvidersForSlot(
      request.pageSlotMappings,
    );
    const { cachedPlacements, stalePlacements } = cacheManager.getPlacementDataFromCache(
      request,
      slots,
    );
    return [...cachedPlacements, ...stalePlacements];
  },

  /**
   * Yields the inline strategies' placements, then the cached ones, and then new ones for the other
   * slots. If those can't be loaded, it yields the cache's old ones before it fails. After a change
   * of person, answers to earlier requests are dropped.
   */
  async *getPlacements(request: WidgetRequest): AsyncGenerator<Placement[], void> {
    const throwIfEmptied = cacheManager.watchForEmptying();
    for await (const batch of runStages(request, throwIfEmptied)) {
      throwIfEmptied();
      yield batch;
    }
  },
};
