import { filter, Subject } from 'rxjs';

import { settingsMetrics } from '../settingsMetrics';
import {
  isCallbackStrategy,
  printSlot,
  type CallbackStrategy,
  type GetPlacementsRequest,
  type PlacementProvider,
  type RefreshTrigger,
  type RequestContext,
  type SlotId,
  type SlotPlacement,
} from './Placement';
import { resolveProvider } from './resolveProvider';

export type PlacementRegistry = ReturnType<typeof createPlacementRegistry>;

/** Stores which providers fill a slot, and who listens to its changes. */
export function createPlacementRegistry() {
  const providersBySlot = new Map<string, Map<string, PlacementProvider>>();
  const refreshedSlots = new Subject<string>();

  const refresh = (slot: SlotId) => refreshedSlots.next(printSlot(slot));

  /** Adds a provider to the slot. If there's one of the same name, it's replaced. */
  function registerPlacement(
    pageId: string,
    slotName: string,
    provider: PlacementProvider<CallbackStrategy>,
  ): RefreshTrigger;
  function registerPlacement(
    pageId: string,
    slotName: string,
    provider: PlacementProvider,
  ): RefreshTrigger | undefined;
  function registerPlacement(pageId: string, slotName: string, provider: PlacementProvider) {
    const slot = { pageId, slotName };
    const providers = providersBySlot.get(printSlot(slot)) ?? new Map<string, PlacementProvider>();
    providersBySlot.set(printSlot(slot), providers.set(provider.placementProviderName, provider));

    // The slot may already be on the screen, as that doesn't wait for the domains to start.
    refresh(slot);
    return isCallbackStrategy(provider.strategy) ? () => refresh(slot) : undefined;
  }

  async function resolveSlot(slot: SlotId, context: RequestContext): Promise<SlotPlacement[]> {
    const providers = providersBySlot.get(printSlot(slot));
    if (!providers) return [];

    const parts = await Promise.all(
      [...providers.values()].map((provider) =>
        resolveProvider([slot.pageId, slot.slotName], context, provider),
      ),
    );
    return [
      {
        ...slot,
        widgetPlacements: parts.flatMap((part) => part.widgetPlacements),
        isIncomplete: parts.some((part) => part.isIncomplete),
      },
    ];
  }

  async function getPlacements(request: { getPlacementsRequest: GetPlacementsRequest }) {
    const { requestContext, pageSlotMappings } = request.getPlacementsRequest;
    const answers = Object.entries(pageSlotMappings).flatMap(([pageId, slotNames]) =>
      slotNames.map((slotName) => resolveSlot({ pageId, slotName }, requestContext)),
    );
    return (await Promise.all(answers)).flat();
  }

  /** Calls the listener whenever the slot is refreshed, until the returned function is called. */
  function listenRefresh(slot: SlotId, listener: () => void): () => void {
    const subscription = refreshedSlots
      .pipe(filter((refreshed) => refreshed === printSlot(slot)))
      .subscribe(() => listener());
    return () => subscription.unsubscribe();
  }

  return {
    registerPlacement,
    /**
     * Returns the placements in the order of the request. Slots without a provider are left out.
     */
    getPlacements: settingsMetrics.decorateAsync('getPlacements')(getPlacements),
    getRegisteredPlacementKeys: () => [...providersBySlot.keys()],
    listenRefresh,
    refresh,
  };
}
