import * as v from 'valibot';

import { isYoungerThan, readableItemsOf } from '#platform/utilities';
import {
  cardsOf,
  getLabDomain,
  type BrowsePage,
  type BrowsePageConfigEntry,
  type BrowsePageConfigs,
  type FilterSet,
  type LabDomainState,
} from '#programs/base';
import { BrowsePage as BrowsePageSchema } from '#programs/schemas';

import type { CatalogPageRequest } from '../services';
import { createSliceMemory } from '../sliceMemory';
import { epochSeconds, resetBookmarksFromCards } from './bookmarks';
import { concatBrowsePageItems } from './concatBrowsePageItems';
import { synchronizeFeatureGates } from './featureGates';
import { measureRefresh, statumCacheTtlMillis } from './freshness';
import { keepInCache, whenRestored, withinLimit } from './restoring';

/** Limits the stored sets of filters, as each press on some links makes a new one. */
const KEPT_ENTRIES = 20;

interface CatalogPageConfiguration {
  daoId: string;
  /** The storage key under which the pages are kept for the next start. */
  cacheKey: string;
  getCacheVersion?: (labDomain: LabDomainState) => number;
  loadPage: (
    callerId: string,
    request: CatalogPageRequest,
    labDomain: LabDomainState,
  ) => Promise<BrowsePage>;
  getConfigs: (labDomain: LabDomainState) => BrowsePageConfigs;
  setConfigs: (configs: BrowsePageConfigs) => void;
  /** Gives the present filters of the catalog's list. */
  getShownFilters?: (labDomain: LabDomainState) => FilterSet;
}

/** Which page of the catalog to load. */
export interface PageLoad {
  filterParams: FilterSet;
  /** Whether to load the first page instead of the next one. */
  fromStart: boolean;
}

interface CatalogPageDao {
  /**
   * Loads the page into its entry, unless the entry is fresh and has no next page. A failure is
   * noted there as well.
   */
  refreshDataFromCloud: (callerId: string, load: PageLoad) => Promise<void>;
  /** Forgets all pages, and loads the shown one again. */
  startAnew: (callerId: string) => Promise<void>;
}

interface Running {
  fromStart: boolean;
  ended: Promise<void>;
}

interface Memory {
  /** When this run began. Pages from before that still show, but count as old. */
  since: number;
  /** Running loads by the filter sets' keys. There is only one for each at a time. */
  running: Map<string, Running>;
}

/** Whether an entry has pages of its own. Until then, it may show what other filters have found. */
const hasOwnPages = ({ config, lastSyncEpochMillis }: BrowsePageConfigEntry) =>
  config !== undefined && lastSyncEpochMillis > 0;

const isFresh = ({ lastSyncEpochMillis }: BrowsePageConfigEntry, since: number) =>
  lastSyncEpochMillis >= since && isYoungerThan(lastSyncEpochMillis, statumCacheTtlMillis);

const isComplete = (entry: BrowsePageConfigEntry) =>
  hasOwnPages(entry) && !entry.config?.paginationToken;

const AT_REST = { loading: false, nextPageLoading: false } as const;

/** Stored pages with the keys of their filter sets. */
const StoredEntries = readableItemsOf(
  'stored pages',
  v.tuple([v.string(), v.object({ config: BrowsePageSchema, lastSyncEpochMillis: v.number() })]),
);

export function createCatalogPageDao({
  daoId,
  cacheKey,
  getCacheVersion = () => 1,
  loadPage,
  getConfigs,
  setConfigs,
  getShownFilters,
}: CatalogPageConfiguration): CatalogPageDao {
  const getMemory = createSliceMemory<Memory>(() => ({ since: Date.now(), running: new Map() }));

  const entryOf = (key: string) => getConfigs(getLabDomain()).get(key);

  function putEntry(key: string, entry: BrowsePageConfigEntry) {
    const labDomain = getLabDomain();
    const others = [...getConfigs(labDomain)].filter(([other]) => other !== key);
    const shown = JSON.stringify(getShownFilters?.(labDomain));
    const surplus = others
      .filter(([other, { loading }]) => other !== shown && !loading)
      .slice(0, Math.max(0, others.length + 1 - KEPT_ENTRIES));
    setConfigs(new Map([...others.filter((one) => !surplus.includes(one)), [key, entry]]));
  }

  async function load(
    callerId: string,
    { filterParams, fromStart }: PageLoad,
    isCurrent: () => boolean,
  ): Promise<void> {
    const key = JSON.stringify(filterParams);
    const entry = entryOf(key);
    const { config, lastSyncEpochMillis = 0 } = entry ?? {};
    const earlier = !fromStart && entry && hasOwnPages(entry) ? config : undefined;
    const nextPageLoading = earlier !== undefined;
    putEntry(key, { config, loading: true, nextPageLoading, lastSyncEpochMillis });

    const askedAt = epochSeconds();
    try {
      const request = { filterParams, paginationToken: earlier?.paginationToken };
      const page = await loadPage(callerId, request, getLabDomain());
      if (!isCurrent()) return;
      resetBookmarksFromCards(cardsOf(page.browsePageItems), askedAt);
      void synchronizeFeatureGates(page.featureGates);
      putEntry(key, {
        ...AT_REST,
        config: earlier ? concatBrowsePageItems(earlier, page) : page,
        lastSyncEpochMillis: earlier ? lastSyncEpochMillis : Date.now(),
      });
    } catch (error) {
      if (isCurrent()) putEntry(key, { ...AT_REST, config, lastSyncEpochMillis, error });
      throw error;
    }
  }

  async function refreshDataFromCloud(callerId: string, page: PageLoad): Promise<void> {
    await whenRestored();
    const key = JSON.stringify(page.filterParams);
    const { since, running } = getMemory();

    for (let other = running.get(key); other; other = running.get(key)) {
      // The running load brings the same page, or the list's end was reached several times.
      if (other.fromStart || !page.fromStart) return other.ended;
      await other.ended.catch(() => {});
    }

    const entry = entryOf(key);
    if (entry && (page.fromStart ? isFresh(entry, since) : isComplete(entry))) return;

    const own: Running = { fromStart: page.fromStart, ended: Promise.resolve() };
    const isCurrent = () => getMemory().running.get(key) === own;
    running.set(key, own);
    const stateBefore = entry && hasOwnPages(entry) ? 'WARM' : 'COLD';
    own.ended = measureRefresh(daoId, callerId, stateBefore, () =>
      load(callerId, page, isCurrent),
    ).finally(() => {
      if (isCurrent()) running.delete(key);
    });
    await own.ended;
  }

  keepInCache({
    key: cacheKey,
    version: getCacheVersion,
    schema: StoredEntries,
    getSource: getConfigs,
    toStored(configs) {
      const oldestFirst = [...configs].flatMap(([key, { config, lastSyncEpochMillis }]) =>
        config && lastSyncEpochMillis > 0 ? [[key, { config, lastSyncEpochMillis }] as const] : [],
      );
      return withinLimit(oldestFirst.toReversed()).toReversed();
    },
    restore(stored) {
      const present = [...getConfigs(getLabDomain())];
      const known = stored.map(([key, entry]) => [key, { ...entry, ...AT_REST }] as const);
      setConfigs(
        new Map([
          ...present,
          ...known,
          // Entries without pages are skipped: a page that was faster than this has only left a
          // placeholder.
          ...present.filter(([, entry]) => hasOwnPages(entry)),
        ]),
      );
    },
  });

  return {
    refreshDataFromCloud,

    async startAnew(callerId) {
      const labDomain = getLabDomain();
      const filterParams = getShownFilters?.(labDomain);
      const isShown = getConfigs(labDomain).has(JSON.stringify(filterParams));
      getMemory().running.clear();
      setConfigs(new Map());
      if (filterParams && isShown) {
        await refreshDataFromCloud(callerId, { filterParams, fromStart: true });
      }
    },
  };
}
