import { useEffect, useEffectEvent } from 'react';

import type { CardMetadataMap } from '#home/cards';
import type { MissingCardState, PlacementRequest } from '#home/contract';
import { homePageLog as log, homePageMetrics } from '#home/feed';
import { LoadingState, useSlotWidgets } from '#home/slot-widgets';

import { useDerived } from '../useDerived';
import { toCardMetadataMap } from './toCardMetadataMap';

/** A widget's failure is passed on to the card wrapper, and ends there. */
const OPTIONS = {
  isDeviceCustomMetadataEnabled: true,
  reloadOnRequestChange: true,
  showsLastAnswer: true,
  shouldThrowRenderErrors: true,
};

const NO_CARDS: CardMetadataMap = new Map();

function recordOutcome(request: PlacementRequest, error: Error | undefined): void {
  homePageMetrics.recordCounter('useSlotWidgets', 'Success', error ? 0 : 1);
  if (!error) return log.info('[useZpxWidgets] slotWidgets loading complete');
  log.warn(
    '[useZpxWidgets] useSlotWidgets failed to load widget data for request: ' +
      `${JSON.stringify(request.pageSlotMappings)} - error: ${error.message}`,
  );
}

/**
 * Gives the server's widgets as cards for the feed. The request may be a new object at each draw.
 */
export function useZpxWidgets(request: PlacementRequest | undefined) {
  const { loadingState, error, slotWidgets, reload } = useSlotWidgets(
    request && { getPlacementsRequest: request },
    OPTIONS,
  );
  const isLoading = loadingState === LoadingState.Loading;

  const cards = useDerived([slotWidgets, JSON.stringify(request?.pageSlotMappings)], () =>
    request && slotWidgets ? toCardMetadataMap(request, slotWidgets) : NO_CARDS,
  );

  const onEnded = useEffectEvent(() => request && recordOutcome(request, error));
  useEffect(() => {
    if (loadingState !== LoadingState.Loading) onEnded();
  }, [loadingState, error]);

  const endState = error ? 'failed' : 'gone';
  /** The state of a widget that isn't among the cards. */
  const missingState: MissingCardState = isLoading ? 'loading' : endState;
  return { zpxWidgetsMetadataMap: cards, reloadZpxWidgets: reload, missingState };
}
