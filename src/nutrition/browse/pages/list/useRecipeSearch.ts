import { useCallback, useEffect, useState } from 'react';

import { nutritionDomainMetricsRecorder as metrics } from '#nutrition/base';
import { type BrowsePage, type FilterParam, useLabDomain } from '#programs/base';
import { useCatalogPages } from '#programs/cards';
import { loadDao } from '#programs/data';

const PAGE_LOAD = 'NutritionBrowsePageLoad';

/**
 * Searches the catalog for recipes that match the filters, and loads more as the person scrolls.
 * After a change of filters, the former recipes stay until there are new ones.
 */
export function useRecipeSearch(firstFilters: readonly FilterParam[]) {
  const [filters, changeFilters] = useState(firstFilters);
  const key = JSON.stringify(filters);
  const entry = useLabDomain((lab) => lab.recipesBrowsePageConfigs.get(key));
  const { lostPage, tryAgain, loadNext } = useCatalogPages(
    useCallback(
      (fromStart) =>
        loadDao('NutritionRecipes', 'browseRecipesDao', { filterParams: filters, fromStart }),
      [filters],
    ),
  );

  // An entry without an answer may still hold the results of other filters.
  const page = entry?.lastSyncEpochMillis ? entry.config : undefined;
  const [found, setFound] = useState<{ key: string; page?: BrowsePage }>({ key });
  if (page && (page !== found.page || key !== found.key)) setFound({ key, page });
  const hasFound = found.page !== undefined;

  useEffect(() => {
    metrics.startLatencyTimer(PAGE_LOAD);
    return () => metrics.clearLatencyStartEvent(PAGE_LOAD);
  }, []);
  useEffect(() => {
    if (hasFound) metrics.stopTimerAndRecordForegroundOnlyLatency(PAGE_LOAD);
  }, [hasFound]);

  return {
    filters,
    changeFilters,
    /** All results so far, as one page. */
    page: found.page,
    /**
     * Whether the page belongs to earlier filters, because the present ones have no results yet.
     */
    isOutdated: !hasFound || found.key !== key,
    isLoading: entry?.loading ?? false,
    isNextPageLoading: entry?.nextPageLoading ?? false,
    lostPage,
    tryAgain,
    loadNext,
  };
}
