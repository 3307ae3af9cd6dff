import type { Domain } from '#platform/catalog';
import { describeError } from '#platform/utilities';
import type { FilterParam, FilterSet } from '#programs/base';

import { loadDao, log, type PageLoad } from '../objects';
import { filterParamsFor, isAllFilter } from './filters';

// Loads related contents. Each load ends when the catalog has answered or failed, which the slice
// tells.

async function load(
  callerId: string,
  daoName: 'relatedLabsDao' | 'contentCarouselsDao',
  page: PageLoad,
): Promise<void> {
  try {
    await loadDao(callerId, daoName, page);
  } catch (error) {
    log.error(`${callerId}: cards or their pictures are missing: ${describeError(error)}`);
  }
}

/** Loads the contents that these filters name or describe. */
export const loadCustomContent = (filterParams: FilterSet): Promise<void> =>
  load('loadCustomContent', 'relatedLabsDao', { filterParams, fromStart: true });

export const loadRelatedLabs = (
  domains: readonly Domain[],
  impactStatements?: readonly string[],
): Promise<void> => loadCustomContent(filterParamsFor(domains, undefined, impactStatements));

/** Loads the contents for a filter. The one for all needs no request of its own. */
export async function loadRelatedLabsWithFilter(
  domains: readonly Domain[],
  selectedFilter: FilterParam,
): Promise<void> {
  if (!isAllFilter(selectedFilter)) {
    await loadCustomContent(filterParamsFor(domains, selectedFilter));
  }
}

/** Loads the selection from all domains for the home page. */
export const refreshHompageFeaturedCarousels = (): Promise<void> =>
  load('refreshHompageFeaturedCarousels', 'contentCarouselsDao', {
    filterParams: [],
    fromStart: true,
  });
