import type { Domain } from '#platform/catalog';
import { describeError } from '#platform/utilities';
import type { FilterParam, FilterSet } from '#programs/base';

import { loadDao, log, type PageLoad } from '../objects';
import { filterParamsFor, isAllFilter } from './filters';

// Each load ends when the catalog has answered or failed: the slice tells which.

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

/** The contents that these filters name or describe. */
export const loadCustomContent = (filterParams: FilterSet): Promise<void> =>
  load('loadCustomContent', 'relatedLabsDao', { filterParams, fromStart: true });

export const loadRelatedLabs = (
  domains: readonly Domain[],
  impactStatements?: readonly string[],
): Promise<void> => loadCustomContent(filterParamsFor(domains, undefined, impactStatements));

/** The filter for all has nothing of its own to load. */
export async function loadRelatedLabsWithFilter(
  domains: readonly Domain[],
  selectedFilter: FilterParam,
): Promise<void> {
  if (!isAllFilter(selectedFilter)) {
    await loadCustomContent(filterParamsFor(domains, selectedFilter));
  }
}

/** The choice from all domains that home shows. */
export const refreshHompageFeaturedCarousels = (): Promise<void> =>
  load('refreshHompageFeaturedCarousels', 'contentCarouselsDao', {
    filterParams: [],
    fromStart: true,
  });
