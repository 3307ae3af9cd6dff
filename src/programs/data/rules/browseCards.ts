/*
 * Turns a page of the catalog into cards or carousels, and keeps the identity of whatever hasn't
 * changed. Cards are built anew on each call, then swapped for the held list if they are the same
 * objects. The memoized steps after it compare by reference, so they depend on that swap.
 */
import { weakMapMemoize } from 'reselect';

import {
  buildCarouselCardsDataFromCarouselCardAndContext as buildCards,
  type BadgingContext,
  type BrowsePageItems,
  type CatalogCard,
  type CatalogCarousel,
  type ContentCardData,
  type ContentCarouselData,
} from '#programs/base';

/** Gives the same list for a source again, as long as the items haven't changed. */
function keepList<Source extends object, Item>() {
  const held = new WeakMap<Source, readonly Item[]>();
  return (source: Source, items: readonly Item[]): readonly Item[] => {
    const before = held.get(source);
    // Compares the items by identity, so a list is only kept if `buildCards` returns the same
    // object for an unchanged card.
    if (before?.length === items.length && before.every((one, at) => one === items[at])) {
      return before;
    }
    held.set(source, items);
    return items;
  };
}

const keepCards = keepList<readonly CatalogCard[], ContentCardData>();
const keepCarousels = keepList<readonly CatalogCarousel[], ContentCarouselData>();

const buildCarousel = weakMapMemoize(
  (
    { header, title, subtitle }: CatalogCarousel,
    cardsData: readonly ContentCardData[],
  ): ContentCarouselData => ({ header, title, subtitle, cardsData }),
);

/**
 * One shared empty list, since a new `[]` on each call would make `toBrowseCards` miss its
 * memoized result.
 */
const NOTHING: never[] = [];
const toBrowseCards = weakMapMemoize(
  (cardsData: readonly ContentCardData[], carousels: readonly ContentCarouselData[]) => ({
    cardsData,
    carousels,
  }),
);

/**
 * Gives a list's cards, or its carousels. The same page gives the same ones until a card changes.
 */
export function transformContentToBrowseCards(
  items: BrowsePageItems,
  images: ReadonlyMap<string, string>,
  badges: BadgingContext,
): { cardsData: readonly ContentCardData[]; carousels: readonly ContentCarouselData[] } {
  const build = (cards: readonly CatalogCard[]) =>
    keepCards(cards, buildCards(cards, images, badges));

  if (items.layoutType === 'List') return toBrowseCards(build(items.cards), NOTHING);
  const carousels = items.carousels.map((one) => buildCarousel(one, build(one.cards)));
  return toBrowseCards(NOTHING, keepCarousels(items.carousels, carousels));
}
