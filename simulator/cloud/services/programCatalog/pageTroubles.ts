import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';
import type { BrowsePage } from './browsePages';

/** What can be wrong with one page, while all others are well. */
export const pageTroubles = [
  'fails',
  'unknown layout',
  'card without id',
  'card of unknown type',
] as const;

type PageTrouble = (typeof pageTroubles)[number];

const troubles = simulatedState<Partial<Record<string, PageTrouble>>>(
  'cloud.programCatalog.troubles',
  () => ({}),
);

export const pageTroubleOf = (pageId: string) => troubles.get()[pageId];

/** Sets what is wrong with a page. Without a trouble, it is well again. */
export const setPageTrouble = (pageId: string, trouble?: PageTrouble) =>
  troubles.update((all) => ({ ...all, [pageId]: trouble }));

/** Makes the first card of each list a faulty one. */
function withOddCard({ browsePageItems: items }: BrowsePage, change: object) {
  const oddFirst = (cards: object[]) =>
    cards.map((card, place) => (place === 0 ? { ...card, ...change } : card));
  return items.layoutType === 'List'
    ? { ...items, cards: oddFirst(items.cards) }
    : {
        ...items,
        carousels: items.carousels.map((one) => ({ ...one, cards: oddFirst(one.cards) })),
      };
}

export function withTrouble(pageId: string, page: BrowsePage): object {
  switch (pageTroubleOf(pageId)) {
    case 'fails':
      throw new Refusal(500, `The page ${pageId} was told to fail.`);
    case 'unknown layout':
      return { ...page, browsePageItems: { ...page.browsePageItems, layoutType: 'Mosaic' } };
    case 'card without id':
      return { ...page, browsePageItems: withOddCard(page, { contentId: undefined }) };
    case 'card of unknown type':
      return { ...page, browsePageItems: withOddCard(page, { contentType: 'PODCAST' }) };
    default:
      return page;
  }
}
