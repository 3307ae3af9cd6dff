import { describeError } from '#platform/utilities';
import { getLabDomain, handleRiDezError, type FilterSet } from '#programs/base';
import { getBaseFilterParams, loadDao, type BrowseContentKey } from '#programs/data';

import { BROWSE_CONTENT_KEYS, contentTypeBrowseSettings, getDomain } from './contentTypes';

interface PageLoad {
  callerId: string;
  filterParams: FilterSet;
  fromStart: boolean;
}

/** When a load ends before its page's turn has come, the page would wait for ever. */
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

/** The page's own loader joins it, and asks again after a failure. */
const startLoading = (contentKey: BrowseContentKey, callerId: string, filterParams: FilterSet) =>
  void load(contentKey, { callerId, filterParams, fromStart: true }).catch(() => {});

const INITIALIZE = 'browsePageInitialize';

/** One page of what the person has before them. */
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

/** Loads what each kind of content shows now, as far as that isn't fresh. */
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

/**
 * Shows what these filters find. Until that is here, what the last ones of the same domain have
 * found keeps its place.
 */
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

/** Starts anew, without the filters that the person has chosen. */
export function tryAgain(contentKey: BrowseContentKey): void {
  const { queryParamsSelector, queryParamsDispatcher } = contentTypeBrowseSettings[contentKey];
  const domain = getDomain(contentKey, queryParamsSelector(getLabDomain()));
  const filterParams = getBaseFilterParams(domain, contentKey);
  queryParamsDispatcher(filterParams);
  startLoading(contentKey, 'browsePageTryAgain', filterParams);
}
