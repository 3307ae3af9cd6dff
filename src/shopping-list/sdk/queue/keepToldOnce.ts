import type { AllLists, ListItem, MetadataEntry } from '#shopping-list/contract';

import { mapLists } from './items';

const isProductRecommendationsMetadata = ({ type }: MetadataEntry) =>
  type === 'PRODUCT_RECOMMENDATIONS';

function withKnown(told: ListItem, before: ListItem | undefined): ListItem {
  const item = { ...told, entryId: told.entryId ?? before?.entryId };
  const { listItemMetadata } = item;
  const known = before?.listItemMetadata?.filter(isProductRecommendationsMetadata) ?? [];
  if (!listItemMetadata || known.length === 0) return item;

  const others = new Set(listItemMetadata.map((entry) => JSON.stringify(entry)));
  const missing = known.filter((entry) => !others.has(JSON.stringify(entry)));
  return { ...item, listItemMetadata: [...listItemMetadata, ...missing] };
}

/**
 * The service recommends a product once, and may tell only once which write has made an item. What
 * it has said before stays, each entry once.
 */
export const keepToldOnce = (lists: AllLists, before: AllLists | undefined): AllLists =>
  mapLists(lists, (list) => {
    const known = new Map(
      before?.get(list.listInfo.listId)?.listItems.map((item) => [item.id, item]),
    );
    const listItems = list.listItems.map((item) => withKnown(item, known.get(item.id)));
    return { ...list, listItems };
  });
