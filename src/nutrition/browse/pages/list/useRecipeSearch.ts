import { useEffect, useState } from 'react';

import { nutritionDomainMetricsRecorder as metrics } from '#nutrition/base';
import { useAsyncLoader } from '#platform/loading';
import { useBehaviorSubject } from '#platform/utilities';
import type { FilterParam } from '#programs/base';

import { createRecipeSearch } from './createRecipeSearch';

const PAGE_LOAD = 'NutritionBrowsePageLoad';

/** Searches as soon as the component is shown. What has failed is searched again by itself. */
export function useRecipeSearch(filters: readonly FilterParam[]) {
  const [{ state, load, setFilters }] = useState(() => createRecipeSearch(filters));
  const [search] = useBehaviorSubject(state);
  const { reloadWithoutSpinner: loadMore } = useAsyncLoader(load);
  const hasFound = search.pages.length > 0;

  useEffect(() => {
    metrics.startLatencyTimer(PAGE_LOAD);
    return () => metrics.clearLatencyStartEvent(PAGE_LOAD);
  }, []);
  useEffect(() => {
    if (hasFound) metrics.stopTimerAndRecordForegroundOnlyLatency(PAGE_LOAD);
  }, [hasFound]);

  return {
    search,
    /** The next page, or the one that has failed. */
    loadMore,
    changeFilters(next: readonly FilterParam[]) {
      setFilters(next);
      loadMore();
    },
  };
}
