import { useEffect } from 'react';
import * as v from 'valibot';

import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import { createLastAnswers, useAsyncLoader } from '#platform/loading';
import { filterMap } from '#platform/utilities';

import { hubSections } from '../fitnessWidgetTransformers';

const SLOT = { pageId: 'FitnessHub', slotName: 'Sections' };
const REQUEST = {
  getPlacementsRequest: {
    pageSlotMappings: { [SLOT.pageId]: [SLOT.slotName] },
    requestContext: { customMetadata: {} },
  },
};

/** The names of the hub's sections, in the order that the presentation service sent last. */
const lastOrder = createLastAnswers('fitnessHubSections', v.string());

async function recallSections() {
  const names = (await lastOrder.open().recall())?.split(' ') ?? [];
  const known = filterMap(names, (name) => hubSections.find(({ key }) => key === name) ?? null);
  return known.length > 0 ? known : hubSections;
}

/**
 * The hub's sections in the presentation service's order. Nobody waits for its answer: until then,
 * its last order or the usual one is used, and only its own widgets are missing.
 */
export function useSections() {
  const { loadingState, slotWidgets, reload } = useSlotWidgets(REQUEST);
  const { value: recalled = [] } = useAsyncLoader(recallSections);
  const placed = slotWidgets?.asScrollingPageListItems().get(SLOT)?.widgets ?? [];

  const order = placed.flatMap(({ data }) => data.data.data.widget.key ?? []).join(' ');
  useEffect(() => {
    if (order) void lastOrder.open().keep(order);
  }, [order]);

  const sections =
    placed.length > 0
      ? placed.map(({ data }) => data.data.data)
      : recalled.map((widget) => ({ ...SLOT, widget, widgetId: widget.key ?? '' }));
  return { sections, isLoading: loadingState === LoadingState.Loading, reload };
}
