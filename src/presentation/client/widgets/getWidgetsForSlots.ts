import type { ReactElement } from 'react';

import { FetchNetworkError, messageOf } from '../errors';
import { log } from '../log';
import {
  getMetricSlotsFromPlacementRequest,
  recordLatencyMetrics,
  recordSuccessMetrics,
} from '../metrics';
import { rivuzePresentationClient } from '../rivuzePresentationClient';
import { startStopwatch } from '../startStopwatch';
import type { WidgetRequest } from '../WidgetRequest';
import { getWidgetFromPlacementPayload } from './getWidgetFromPlacementPayload';
import { renderSlot } from './renderSlot';
import type { SlotWidgetResult } from './SlotWidgetResult';
import type { PageContext } from './WidgetTransformer';

interface RenderOptions {
  pageContext?: PageContext;
}

/** For each kind of retrieval, its name in metrics and its description in the log. */
const RETRIEVALS = {
  GetWidgetsForSlots: 'widgets for slots',
  GetWidgetsForSlotsGenerator: 'widgets for slots using the generator',
  GetWidgetComponentsForSlots: 'widget components for slots',
  GetWidgetComponentsForSlotsGenerator: 'widget components for slots from generator',
};
type Retrieval = keyof typeof RETRIEVALS;

function startWatching(name: Retrieval, request: WidgetRequest) {
  const slots = getMetricSlotsFromPlacementRequest(request);
  const readElapsed = startStopwatch();

  return {
    succeeded: () => recordSuccessMetrics(name, 1, slots),

    failed(error: unknown, { isCounted = true } = {}) {
      const asked = JSON.stringify(request.getPlacementsRequest.pageSlotMappings);
      log.error(`Exception caught while getting ${RETRIEVALS[name]}: ${asked} ${messageOf(error)}`);
      if (isCounted) recordSuccessMetrics(name, 0, slots);
    },

    ended() {
      const elapsedMs = readElapsed();
      if (elapsedMs) recordLatencyMetrics(name, elapsedMs, slots);
    },
  };
}

async function watchCall<Result>(
  name: Retrieval,
  request: WidgetRequest,
  call: () => Promise<Result>,
): Promise<Result> {
  const watch = startWatching(name, request);
  try {
    const result = await call();
    watch.succeeded();
    return result;
  } catch (error) {
    watch.failed(error, { isCounted: !(error instanceof FetchNetworkError) });
    throw error;
  } finally {
    watch.ended();
  }
}

async function* mapWatched<From, To>(
  name: Retrieval,
  request: WidgetRequest,
  batches: AsyncGenerator<From[], void>,
  transform: (item: From) => To,
): AsyncGenerator<To[], void> {
  const watch = startWatching(name, request);
  try {
    for await (const batch of batches) yield batch.map(transform);
    watch.succeeded();
  } catch (error) {
    watch.failed(error);
    throw error;
  } finally {
    watch.ended();
  }
}

/** Loads the records, with one result for each slot. Undefined before the client's `initialize`. */
export function getWidgetsForSlots(
  request: WidgetRequest,
): Promise<SlotWidgetResult[] | undefined> {
  return watchCall('GetWidgetsForSlots', request, async () => {
    const placements = await rivuzePresentationClient.callGetPlacements(request);
    return placements?.map(getWidgetFromPlacementPayload);
  });
}

/** Loads and renders the widgets, with one result for each slot. */
export function getWidgetComponentsForSlotsWithMetrics(
  request: WidgetRequest,
  { pageContext }: RenderOptions = {},
): Promise<SlotWidgetResult<ReactElement>[] | undefined> {
  return watchCall('GetWidgetComponentsForSlots', request, async () => {
    const slots = await getWidgetsForSlots(request);
    return slots?.map((slot) => renderSlot(slot, pageContext));
  });
}

/** Renders the widgets of the last answer. Pages show them until there's a newer one. */
export async function recallWidgetComponents(
  request: WidgetRequest,
  { pageContext }: RenderOptions = {},
): Promise<SlotWidgetResult<ReactElement>[]> {
  const placements = await rivuzePresentationClient.recallPlacements(request);
  return placements.map((slot) => renderSlot(getWidgetFromPlacementPayload(slot), pageContext));
}

function getWidgetsForSlotsGenerator(request: WidgetRequest) {
  const placements = rivuzePresentationClient.getPlacementsGenerator(request);
  return mapWatched(
    'GetWidgetsForSlotsGenerator',
    request,
    placements,
    getWidgetFromPlacementPayload,
  );
}

/**
 * Renders widgets as each source delivers them. Combine the results of a slot in their order. Keep
 * them if the generator fails, as the cache's old widgets come just before a failure.
 */
export function getWidgetComponentsForSlotsGenerator(
  request: WidgetRequest,
  { pageContext }: RenderOptions = {},
): AsyncGenerator<SlotWidgetResult<ReactElement>[], void> {
  const slots = getWidgetsForSlotsGenerator(request);
  return mapWatched('GetWidgetComponentsForSlotsGenerator', request, slots, (slot) =>
    renderSlot(slot, pageContext),
  );
}
