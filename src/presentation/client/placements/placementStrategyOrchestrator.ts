import { ZpcCacheManager } from '../cache/ZpcCacheManager';
import { aggregatePlacements, type Placement } from '../Placement';
import { isSameSlot } from '../Slot';
import type { WidgetRequest } from '../WidgetRequest';
import { combineAsyncGenerators } from './combineAsyncGenerators';
import { customMetadataProviderRegistry } from './customMetadataProviderRegistry';
import { fetchPlacements } from './fetchPlacements';
import { executeInlineStrategy } from './placementStrategyExecutor';

const cacheManager = ZpcCacheManager();

/** Callers join the lists of a slot: a provider's old widgets beside its new would show twice. */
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

  /** What the cache holds, however old. */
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
   * The inline strategies' placements, then the cache's, then fresh ones for the other slots. If
   * those can't be had, the cache's old ones come before the failure. What was asked for before a
   * change of person is neither yielded nor kept.
   */
  async *getPlacements(request: WidgetRequest): AsyncGenerator<Placement[], void> {
    const throwIfEmptied = cacheManager.watchForEmptying();
    for await (const batch of runStages(request, throwIfEmptied)) {
      throwIfEmptied();
      yield batch;
    }
  },
};
