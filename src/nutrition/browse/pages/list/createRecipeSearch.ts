import { BehaviorSubject } from 'rxjs';

import { catalogClient } from '#nutrition/client';
import { ONE_SECOND_MS, toError } from '#platform/utilities';
import { type BrowsePage, cardsOf, type FilterParam, getLabDomain } from '#programs/base';
import { resetBookmarksFromCards, updateMediaAssets } from '#programs/data';

const RECIPES_PAGE_ID = 'RecipesBrowse';

export interface RecipeSearch {
  filters: readonly FilterParam[];
  /** What was found, page by page. */
  pages: readonly BrowsePage[];
  /** The pages are those of earlier filters: these have none yet. */
  isOutdated: boolean;
  isLoading: boolean;
  /** Why the last load has brought nothing. */
  error?: Error;
}

async function loadPage(filters: readonly FilterParam[], paginationToken?: string) {
  const { lifetime } = getLabDomain();
  const askedAtEpochSeconds = Math.floor(Date.now() / ONE_SECOND_MS);
  const page = await catalogClient.loadPage(RECIPES_PAGE_ID, filters, paginationToken);
  const cards = cardsOf(page.browsePageItems);
  // Somebody else may be current by now, who has a saved list of their own.
  if (getLabDomain().lifetime === lifetime) resetBookmarksFromCards(cards, askedAtEpochSeconds);
  void updateMediaAssets(cards.map(({ image }) => image));
  return page;
}

/** The catalog's recipes that match the filters, page after page. */
export function createRecipeSearch(filters: readonly FilterParam[]) {
  const state = new BehaviorSubject<RecipeSearch>({
    filters,
    pages: [],
    isOutdated: true,
    isLoading: false,
  });
  const update = (news: Partial<RecipeSearch>) => state.next({ ...state.value, ...news });

  let underWay = Promise.resolve();

  async function loadNext(): Promise<void> {
    const asked = state.value;
    const known = asked.isOutdated ? [] : asked.pages;
    update({ isLoading: true, error: undefined });
    // What earlier filters have found is no answer to the present ones.
    const answer = (news: Partial<RecipeSearch>) => {
      if (state.value.filters === asked.filters) update({ ...news, isLoading: false });
    };

    try {
      const page = await loadPage(asked.filters, known.at(-1)?.paginationToken);
      answer({ pages: [...known, page], isOutdated: false });
    } catch (reason) {
      answer({ error: toError(reason) });
      throw reason;
    }
  }

  return {
    state,
    /** The first page, or the one after the last. After a failure it tries that one again. */
    load(): Promise<void> {
      if (!state.value.isLoading) underWay = loadNext();
      return underWay;
    },
    /** Until these have found something, the recipes of the last ones stay. */
    setFilters: (next: readonly FilterParam[]) =>
      update({ filters: next, isOutdated: true, isLoading: false }),
  };
}
