import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import { monotonicNow } from '#platform/utilities';

import { recordLoad, startWaiting } from './loadMetrics';
import { type PageSlots, requestFor } from './placements';

/** The sections of one page's slots, in their order. `domain` is for the metrics. */
export function useReportSections(pageSlots: PageSlots, domain?: string) {
  const { pageId, slotNames } = pageSlots;
  const { loadingState, error, slotWidgets, reload } = useSlotWidgets(
    { getPlacementsRequest: requestFor(pageSlots) },
    { reloadOnRequestChange: true },
  );
  const isLoading = loadingState === LoadingState.Loading;
  const startedAt = useRef(0);

  // A layout effect, as it has to run before the sections' effects, which end the wait.
  useLayoutEffect(() => startWaiting(domain), [pageId, domain]);

  // A load that follows a failure was not started by the person, so its time counts from its own
  // start.
  const onEnded = useEffectEvent(() =>
    recordLoad(monotonicNow() - startedAt.current, domain, error),
  );
  useEffect(() => {
    if (isLoading) startedAt.current = monotonicNow();
    else onEnded();
  }, [isLoading, pageId, domain]);

  const slots = slotNames.map((slotName) => ({ pageId, slotName }));
  const sections = slots.flatMap(
    (slot) => slotWidgets?.asScrollingPageListItems().get(slot)?.widgets ?? [],
  );
  const hasBrokenSection = slots.some(
    (slot) => slotWidgets?.asElements().get(slot)?.failedWidgets.length,
  );

  return {
    sections: sections.map(({ data }) => data),
    isLoading,
    /** Whether a section is missing that the service has, or may have. */
    hasFailed: !isLoading && (error !== undefined || hasBrokenSection),
    reload,
  };
}
