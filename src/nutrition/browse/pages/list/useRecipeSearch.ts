import { useEffect, useState } from 'react';

import { nutritionDomainMetricsRecorder as metrics } from '#nutrition/base';
import { onInternetReachable, useBehaviorSubject } from '#platform/utilities';
import type { FilterParam } from '#programs/base';

import { createRecipeSearch } from './createRecipeSearch';

const PAGE_LOAD = 'NutritionBrowsePageLoad';

/** Searches as soon as the component is shown, and again when the network is back. */
export function useRecipeSearch(filters: readonly FilterParam[]) {
  const [{ state, load, changeFilters }] = useState(() => createRecipeSearch(filters));
  const [search] = useBehaviorSubject(state);
  const hasFailed = search.error !== undefined;
  const hasFound = search.pages.length > 0;

  useEffect(() => {
    metrics.startLatencyTimer(PAGE_LOAD);
    void load();
    return () => metrics.clearLatencyStartEvent(PAGE_LOAD);
  }, [load]);
  useEffect(() => {
    if (hasFound) metrics.stopTimerAndRecordForegroundOnlyLatency(PAGE_LOAD);
  }, [hasFound]);
  useEffect(
    () => (hasFailed ? onInternetReachable(() => void load()) : undefined),
    [hasFailed, load],
  );

  return { search, load, changeFilters };
}
