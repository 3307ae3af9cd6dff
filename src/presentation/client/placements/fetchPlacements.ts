/*
 * Decides for each slot whether the service, the registered strategies or both fill it, and merges
 * their placements into one stream. A known slot configuration decides first, and without one it
 * depends on whether a strategy is registered. The slots for the service share one request, while
 * each strategy is a source of its own, so a slow one doesn't hold back the others.
 */
import type { PlacementRequest } from '#home/contract';

import type { Placement } from '../Placement';
import type { SlotConfiguration } from '../service/answers';
import { makePlacementRequest } from '../service/calls';
import { getDefaultSupportedSchemas } from '../service/supportedSchemas';
import { type Slot, toPageSlotMappings } from '../Slot';
import { combineAsyncGenerators } from './combineAsyncGenerators';
import type { SlotCustomMetadata } from './customMetadataProviderRegistry';
import { executeRegisteredStrategy } from './placementStrategyExecutor';
import { placementStrategyRegistry } from './placementStrategyRegistry';
import { slotConfigurationRegistry } from './slotConfigurationRegistry';

function sourceOf(slot: Slot): SlotConfiguration['slotSource'] {
  const configuration = slotConfigurationRegistry.getSlotConfiguration(slot);
  if (configuration) return configuration.slotSource;
  const hasStrategies = placementStrategyRegistry.getStrategiesForSlot(slot).length > 0;
  return hasStrategies ? 'Client' : 'ClientAndServer';
}

async function* loadFromService(
  slots: readonly SlotCustomMetadata[],
  { customMetadata = {}, locale }: PlacementRequest['requestContext'],
): AsyncGenerator<Placement[], void> {
  // If strategies fill all the slots, no request is sent.
  if (slots.length === 0) return;

  yield* makePlacementRequest({
    pageSlotMappings: toPageSlotMappings(slots),
    requestContext: {
      supportedSchemas: getDefaultSupportedSchemas(),
      customMetadata,
      customMetadataList: slots
        .flatMap(({ metadataList }) => metadataList)
        .map((record) => ({ payload: JSON.stringify(record) })),
      locale,
    },
  });
}

/**
 * The records are split off, as the lookup needs only the slot, and the strategy gets them as its
 * options.
 */
function runStrategies({ metadataList, ...slot }: SlotCustomMetadata) {
  return placementStrategyRegistry
    .getStrategiesForSlot(slot)
    .map((strategy) => executeRegisteredStrategy(strategy, { metadataList }));
}

/**
 * Loads new placements for the slots, from the service and the registered strategies at the same
 * time.
 */
export function fetchPlacements(
  slots: readonly SlotCustomMetadata[],
  requestContext: PlacementRequest['requestContext'],
): AsyncGenerator<Placement[], void> {
  // A slot with the source "ClientAndServer" lands in both lists.
  const forService = slots.filter((slot) => sourceOf(slot) !== 'Client');
  const forStrategies = slots.filter((slot) => sourceOf(slot) !== 'Server');

  // A strategy that fails just yields nothing, but an error from the service ends the whole
  // stream.
  return combineAsyncGenerators([
    loadFromService(forService, requestContext),
    ...forStrategies.flatMap(runStrategies),
  ]);
}
