import { useCallback, useLayoutEffect, useState } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { Domain } from '#platform/catalog';
import { useLabDomain, type FilterSet } from '#programs/base';
import { findToggleFilterIndex, getBaseFilterParams, type BrowseContentKey } from '#programs/data';

import { updateListBrowsePageFilterParams } from './browseActions';
import { contentTypeBrowseSettings, getDomain } from './contentTypes';
import type { DomainTabMetadata } from './domainTabs';

interface Place {
  domain: Domain;
  contentKey: BrowseContentKey;
}

const FIRST_PLACE: Place = { domain: Domain.FEATURED, contentKey: 'PROGRAMS' };

const Filters = v.fallback(
  v.nullish(v.array(v.object({ type: v.string(), value: v.string() }))),
  undefined,
);
/** The parameters are checked, as links and services open the page too. */
const Params = v.object({
  programFilters: Filters,
  workoutFilters: Filters,
  recipeFilters: Filters,
  sleepSingleFilters: Filters,
  showFilterModalOnStart: v.fallback(v.optional(v.boolean(), false), false),
});

interface AskedPlace extends Place {
  filterParams: FilterSet;
}

/** Reads what the page should show. */
function readParams(params: object) {
  const { showFilterModalOnStart, ...asked } = v.parse(Params, params);
  const filters: [BrowseContentKey, FilterSet | null | undefined][] = [
    ['PROGRAMS', asked.programFilters],
    ['WORKOUTS', asked.workoutFilters],
    ['RECIPES', asked.recipeFilters],
    ['SLEEP_SINGLES', asked.sleepSingleFilters],
  ];
  const places = filters.flatMap(([contentKey, some]): AskedPlace[] => {
    if (!some) return [];
    const domain = getDomain(contentKey, some);
    const filterParams = [...getBaseFilterParams(domain, contentKey), ...some].filter(
      (filter, index, all) => findToggleFilterIndex(all, filter) === index,
    );
    return [{ domain, contentKey, filterParams }];
  });
  return { places, showFilterModalOnStart };
}

/** Keeps the tab, the kind of content in it, and whether the sheet with the filters is open. */
export function useBrowsePlace(tabs: readonly DomainTabMetadata[]) {
  const params = usePageParams<'MyLabsBrowsePageWrapper'>();
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const programsDomain = useLabDomain((lab) =>
    getDomain('PROGRAMS', contentTypeBrowseSettings.PROGRAMS.queryParamsSelector(lab)),
  );

  const [place, setPlace] = useState(FIRST_PLACE);
  const [isFilterSheetOpen, setFilterSheetOpen] = useState(false);

  // Each link brings new parameters, even if they say the same again.
  const [opened, setOpened] = useState<{ params?: object; lifetime: object }>({ lifetime });
  if (opened.params !== params || opened.lifetime !== lifetime) {
    const { places, showFilterModalOnStart } = readParams(params);
    const isNew = opened.params !== params;
    setOpened({ params, lifetime });
    setFilterSheetOpen(isNew && showFilterModalOnStart);
    // For another person, the page starts over.
    const asked = isNew ? places[0] : FIRST_PLACE;
    if (asked) setPlace(asked);
  }
  useLayoutEffect(() => {
    for (const { contentKey, filterParams } of readParams(params).places) {
      updateListBrowsePageFilterParams(contentKey, filterParams);
    }
  }, [params]);

  const tabIndex = Math.max(
    0,
    tabs.findIndex(({ domain }) => domain === place.domain),
  );
  const { domain = FIRST_PLACE.domain, contentTypes = [] } = tabs[tabIndex] ?? {};
  // Some people don't have all kinds of content.
  const contentKey = contentTypes.includes(place.contentKey)
    ? place.contentKey
    : (contentTypes[0] ?? 'PROGRAMS');

  // All domains share the programs' filters, so they may be another domain's.
  const isOfOtherDomain = contentKey === 'PROGRAMS' && programsDomain !== domain;
  useLayoutEffect(() => {
    if (!isOfOtherDomain) return;
    updateListBrowsePageFilterParams(contentKey, getBaseFilterParams(domain, contentKey));
  }, [isOfOtherDomain, contentKey, domain]);

  /** Opens a tab without the filters of the last visit. */
  const open = useCallback((next: Place) => {
    setPlace(next);
    setFilterSheetOpen(false);
    const filterParams = getBaseFilterParams(next.domain, next.contentKey);
    updateListBrowsePageFilterParams(next.contentKey, filterParams);
  }, []);

  return {
    tabIndex,
    domain,
    contentTypes,
    contentKey,
    open,
    isFilterSheetOpen,
    setFilterSheetOpen,
  };
}
