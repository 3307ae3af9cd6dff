import { createSelector } from 'reselect';

import type { Domain } from '#platform/catalog';
import {
  getBadgingContext,
  type BrowsePageConfigEntry,
  type BrowsePageItems,
  type FilterConfig,
  type FilterWidget,
  type LabDomainState,
} from '#programs/base';
import { transformContentToBrowseCards, type BrowseContentKey } from '#programs/data';

import { contentTypeBrowseSettings, getDomain } from './contentTypes';

/** What the page shows of one kind of content. */
export interface BrowsePageView {
  /** The state of the load. Undefined until something was asked for. */
  loadingState?: Pick<BrowsePageConfigEntry, 'loading' | 'nextPageLoading' | 'error'>;
  layoutType?: BrowsePageItems['layoutType'];
  layoutContent?: ReturnType<typeof transformContentToBrowseCards>;
  /** Whether the content is still that of earlier filters. */
  isOutdated: boolean;
  hasNextPage: boolean;
  /** The domain's filters, in one of two forms. */
  filterConfig?: FilterConfig;
  filterWidget?: FilterWidget;
}

function getFiltersOf(domain: Domain, { config }: BrowsePageConfigEntry) {
  const { filterConfig, domainsFilterWidget = [] } = config ?? {};
  return {
    filterConfig: filterConfig?.domainId === domain ? filterConfig : undefined,
    filterWidget: domainsFilterWidget.find(({ domainId }) => domainId === domain),
  };
}

function createPageSelector(contentKey: BrowseContentKey) {
  const { configsSelector, queryParamsSelector } = contentTypeBrowseSettings[contentKey];

  return createSelector(
    [
      (labDomain: LabDomainState) => getDomain(contentKey, queryParamsSelector(labDomain)),
      (labDomain: LabDomainState) =>
        configsSelector(labDomain).get(JSON.stringify(queryParamsSelector(labDomain))),
      (labDomain: LabDomainState) => labDomain.labImageIdsToSrc,
      getBadgingContext,
    ],
    (domain, entry, images, badges): BrowsePageView => {
      if (!entry) return { isOutdated: false, hasNextPage: false };

      const { config, loading, nextPageLoading, error, lastSyncEpochMillis } = entry;
      const isOutdated = lastSyncEpochMillis === 0;
      const view = {
        loadingState: { loading, nextPageLoading, error },
        isOutdated,
        hasNextPage: !isOutdated && Boolean(config?.paginationToken),
        ...getFiltersOf(domain, entry),
      };
      // After a failure, contents for other filters aren't an answer.
      if (!config || (isOutdated && !loading)) return view;
      return {
        ...view,
        layoutType: config.browsePageItems.layoutType,
        layoutContent: transformContentToBrowseCards(config.browsePageItems, images, badges),
      };
    },
  );
}

/**
 * Selectors for the views. They give the same view as long as its part of the slice doesn't change.
 */
export const browsePageSelectors: Record<
  BrowseContentKey,
  (labDomain: LabDomainState) => BrowsePageView
> = {
  PROGRAMS: createPageSelector('PROGRAMS'),
  WORKOUTS: createPageSelector('WORKOUTS'),
  RECIPES: createPageSelector('RECIPES'),
  SLEEP_SINGLES: createPageSelector('SLEEP_SINGLES'),
  MINDFULNESS_SINGLES: createPageSelector('MINDFULNESS_SINGLES'),
};
