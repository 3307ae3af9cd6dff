import { describeError } from '#platform/utilities';
import { getLabDomain, handleRiDezError, type FilterSet } from '#programs/base';
import { getBaseFilterParams, loadDao, type BrowseContentKey } from '#programs/data';

import { BROWSE_CONTENT_KEYS, contentTypeBrowseSettings, getDomain } from './contentTypes';

interface PageLoad {
  callerId: string;
  filterParams: FilterSet;
  fromStart: boolean;
}

/**
 * Notes a load that has failed before it could ask for its page, which would otherwise wait for
 * ever.
 */
function noteFailure(contentKey: BrowseContentKey, filters: FilterSet, error: unknown) {
  const { configsSelector, configsDispatcher } = contentTypeBrowseSettings[contentKey];
  const configs = configsSelector(getLabDomain());
  const key = JSON.stringify(filters);
  const entry = configs.get(key);
  if (!entry?.loading) return;
  configsDispatcher(
    new Map([...configs, [key, { ...entry, loading: false, nextPageLoading: false, error }]]),
  );
}

async function load(
  contentKey: BrowseContentKey,
  { callerId, filterParams, fromStart }: PageLoad,
): Promise<void> {
  const { daoName } = contentTypeBrowseSettings[contentKey];
  const { lifetime } = getLabDomain();
  try {
    await loadDao(callerId, daoName, { filterParams, fromStart });
  } catch (error) {
    if (getLabDomain().lifetime === lifetime) noteFailure(contentKey, filterParams, error);
    throw error;
  }
}

/**
 * Starts a load without waiting. The page's own loader joins it, and tries again after a failure.
 */
const startLoading = (contentKey: BrowseContentKey, callerId: string, filterParams: FilterSet) =>
  void load(contentKey, { callerId, filterParams, fromStart: true }).catch(() => {});

const INITIALIZE = 'browsePageInitialize';

/** Loads a page of the contents that the person is looking at. */
export const loadBrowsePage = (
  contentKey: BrowseContentKey,
  filterParams: FilterSet,
  fromStart: boolean,
): Promise<void> =>
  load(contentKey, {
    callerId: fromStart ? INITIALIZE : 'browsePageNextPage',
    filterParams,
    fromStart,
  });

/** Loads the present list of each kind of content, unless it's fresh. */
export async function loadBrowsePages(): Promise<void> {
  await Promise.all(
    BROWSE_CONTENT_KEYS.map(async (contentKey) => {
      const { daoName, queryParamsSelector } = contentTypeBrowseSettings[contentKey];
      const filterParams = queryParamsSelector(getLabDomain());
      try {
        await load(contentKey, { callerId: INITIALIZE, filterParams, fromStart: true });
      } catch (error) {
        await handleRiDezError({
          internalErrorMessage: `Browse page ${daoName} load failed: ${describeError(error)}`,
        });
      }
    }),
  );
}

/** Shows the contents for these filters. Until they have come, the domain's last ones stay. */
export function updateListBrowsePageFilterParams(
  contentKey: BrowseContentKey,
  filterParams: FilterSet,
): void {
  const { queryParamsSelector, queryParamsDispatcher, configsSelector, configsDispatcher } =
    contentTypeBrowseSettings[contentKey];
  const labDomain = getLabDomain();
  const configs = configsSelector(labDomain);
  const key = JSON.stringify(filterParams);
  const entry = configs.get(key);
  const hasAnswer = entry !== undefined && entry.lastSyncEpochMillis > 0;

  if (!hasAnswer && !entry?.loading) {
    const present = queryParamsSelector(labDomain);
    const isSameDomain = getDomain(contentKey, present) === getDomain(contentKey, filterParams);
    const config = isSameDomain ? configs.get(JSON.stringify(present))?.config : undefined;
    const placeholder = { config, loading: true, nextPageLoading: false, lastSyncEpochMillis: 0 };
    configsDispatcher(new Map([...configs, [key, placeholder]]));
  }
  queryParamsDispatcher(filterParams);
  startLoading(contentKey, 'browsePageDifferentFilters', filterParams);
}

/** Starts over without the chosen filters. */
export function tryAgain(contentKey: BrowseContentKey): void {
  const { queryParamsSelector, queryParamsDispatcher } = contentTypeBrowseSettings[contentKey];
  const domain = getDomain(contentKey, queryParamsSelector(getLabDomain()));
  const filterParams = getBaseFilterParams(domain, contentKey);
  queryParamsDispatcher(filterParams);
  startLoading(contentKey, 'browsePageTryAgain', filterParams);
}
