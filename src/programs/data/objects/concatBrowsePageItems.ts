import type { BrowsePage, BrowsePageItems, CatalogCard } from '#programs/base';

/**
 * Appends cards without repeating any. If the catalog changes between two pages, it may send a card
 * again.
 */
function follow(earlier: readonly CatalogCard[], next: readonly CatalogCard[]): CatalogCard[] {
  const known = new Set(earlier.map(({ contentId }) => contentId));
  return [...earlier, ...next.filter(({ contentId }) => !known.has(contentId))];
}

function joinItems(earlier: BrowsePageItems, next: BrowsePageItems): BrowsePageItems {
  if (earlier.layoutType === 'List' && next.layoutType === 'List') {
    return { layoutType: 'List', cards: follow(earlier.cards, next.cards) };
  }
  if (earlier.layoutType === 'Carousel' && next.layoutType === 'Carousel') {
    const longer = earlier.carousels.map((carousel, index) => {
      const cards = next.carousels[index]?.cards ?? [];
      return cards.length > 0 ? { ...carousel, cards: follow(carousel.cards, cards) } : carousel;
    });
    const further = next.carousels.slice(longer.length);
    return { layoutType: 'Carousel', carousels: [...longer, ...further] };
  }
  return next;
}

/** Appends the cards of another page. Carousels are matched by their position. */
export function concatBrowsePageItems(earlier: BrowsePage, next: BrowsePage): BrowsePage {
  return {
    ...earlier,
    ...next,
    browsePageItems: joinItems(earlier.browsePageItems, next.browsePageItems),
    // The next page's token. The last page has none.
    paginationToken: next.paginationToken,
  };
}
