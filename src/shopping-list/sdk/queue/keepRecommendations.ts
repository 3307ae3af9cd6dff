import type { AllLists, ListItem, MetadataEntry } from '#shopping-list/contract';

import { mapLists } from './items';

const isProductRecommendationsMetadata = ({ type }: MetadataEntry) =>
  type === 'PRODUCT_RECOMMENDATIONS';

function withRecommendations(item: ListItem, before: ListItem | undefined): ListItem {
  const { listItemMetadata } = item;
  const known = before?.listItemMetadata?.filter(isProductRecommendationsMetadata) ?? [];
  if (!listItemMetadata || known.length === 0) return item;

  const told = new Set(listItemMetadata.map((entry) => JSON.stringify(entry)));
  const missing = known.filter((entry) => !told.has(JSON.stringify(entry)));
  return { ...item, listItemMetadata: [...listItemMetadata, ...missing] };
}

/** The service recommends a product once. What it has said before stays, each entry once. */
export const keepRecommendations = (lists: AllLists, before: AllLists | undefined): AllLists =>
  mapLists(lists, (list) => {
    const known = new Map(
      before?.get(list.listInfo.listId)?.listItems.map((item) => [item.id, item]),
    );
    const listItems = list.listItems.map((item) => withRecommendations(item, known.get(item.id)));
    return { ...list, listItems };
  });
