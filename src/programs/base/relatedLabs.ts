import { createSelector } from 'reselect';

import type { ContentCardData } from './cards';
import type { BrowsePage, CatalogCard } from './catalogPages';
import {
  buildCarouselCardsDataFromCarouselCardAndContext,
  cardsOf,
  getBadgingContext,
} from './contentCards';
import type {
  BrowsePageConfigEntry,
  BrowsePageConfigs,
  FilterSet,
  LabDomainState,
} from './labDomain';

const MAX_HELD_LISTS = 50;

const configsOf = (labDomain: LabDomainState) => labDomain.relatedLabsConfigs;

function cardsById(pages: readonly (BrowsePage | undefined)[]): ReadonlyMap<string, CatalogCard> {
  const cards = pages.flatMap((page) => (page ? cardsOf(page.browsePageItems) : []));
  return new Map(cards.map((card) => [card.contentId, card]));
}

/** All cards that were loaded, by id. If a card came twice, the later one counts. */
const allCardsById = createSelector([configsOf], (configs) =>
  cardsById(
    [...configs.values()]
      .toSorted((one, other) => one.lastSyncEpochMillis - other.lastSyncEpochMillis)
      .map(({ config }) => config),
  ),
);

/** Gives the state of the load for these filters. */
export const getRelatedLabsEntry = (
  labDomain: LabDomainState,
  filters: FilterSet,
): BrowsePageConfigEntry | undefined => configsOf(labDomain).get(JSON.stringify(filters));

const namesContents = (filters: FilterSet) =>
  filters.length > 0 && filters.every(({ type }) => type === 'WorkoutId' || type === 'AIWorkoutId');

/** Whether a longer list was loaded that may contain these contents. */
const hasAskedFor = (configs: BrowsePageConfigs, filters: FilterSet) =>
  [...configs].some(
    ([key, { config }]) =>
      config && filters.every((filter) => key.includes(JSON.stringify(filter))),
  );

function findCards(labDomain: LabDomainState, filters: FilterSet): CatalogCard[] | undefined {
  if (namesContents(filters)) {
    const cards = filters.flatMap(({ value }) => allCardsById(labDomain).get(value) ?? []);
    return cards.length > 0 || hasAskedFor(configsOf(labDomain), filters) ? cards : undefined;
  }

  const page = getRelatedLabsEntry(labDomain, filters)?.config;
  return page && [...cardsById([page]).values()];
}

const heldLists = new Map<string, readonly ContentCardData[]>();

/** Gives the earlier list, as long as it has the same cards. */
function keepList(key: string, cards: readonly ContentCardData[]): readonly ContentCardData[] {
  const held = heldLists.get(key);
  const isSame = held?.length === cards.length && held.every((card, at) => card === cards[at]);
  const list = isSame ? held : cards;

  heldLists.delete(key);
  heldLists.set(key, list);
  const [oldest] = heldLists.keys();
  if (heldLists.size > MAX_HELD_LISTS && oldest !== undefined) heldLists.delete(oldest);
  return list;
}

/**
 * Gives the cards that were loaded for these filters. Undefined if none were asked for yet. For
 * filters that name workouts, the cards are in the filters' order, from any list that was loaded.
 * The same filters give the same list until its cards change.
 */
export function getCarouselDataFromRelatedLabsConfig(
  labDomain: LabDomainState,
  filters: FilterSet,
): readonly ContentCardData[] | undefined {
  const cards = findCards(labDomain, filters);
  if (!cards) return undefined;
  const images = labDomain.labImageIdsToSrc;
  const badges = getBadgingContext(labDomain);
  return keepList(
    JSON.stringify(filters),
    buildCarouselCardsDataFromCarouselCardAndContext(cards, images, badges),
  );
}

export const getHasNextPageFromRelatedLabsConfig = (
  labDomain: LabDomainState,
  filters: FilterSet,
): boolean => Boolean(getRelatedLabsEntry(labDomain, filters)?.config?.paginationToken);
