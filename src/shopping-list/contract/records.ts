import * as v from 'valibot';

import { ifReadable, readableItemsOf } from '#platform/utilities';

const MetadataEntry = v.looseObject({ type: v.string() });
/** A typed note beside a list or an item: a category override, who has said it, recommendations. */
export type MetadataEntry = v.InferOutput<typeof MetadataEntry>;

/** An item as the service tells of it. */
export const ItemAnswer = v.object({
  /** The service's. What the service doesn't know yet has one that contains "offline". */
  id: v.string(),
  /**
   * Of the write that has made it, if the service tells. So a phone that never heard the answer to
   * that write knows the item again.
   */
  entryId: ifReadable(v.pipe(v.string(), v.uuid())),
  /** The list that it belongs to. The service may show it in another one, merged into that. */
  listId: ifReadable(v.string()),
  /** The text shown: "Eggs, 5". */
  value: v.string(),
  /** Checked off. */
  completed: v.fallback(v.boolean(), false),
  /** Another one after each change, whoever has made it. Without one, no change is in another's way. */
  version: ifReadable(v.number()),
  categoryValue: v.fallback(v.string(), 'Other'),
  listItemMetadata: ifReadable(readableItemsOf('notes beside an item', MetadataEntry)),
});
type ItemAnswer = v.InferOutput<typeof ItemAnswer>;

export type ListItem = ItemAnswer & { listId: string };

/** Where the service doesn't say it, an item belongs to the list that was asked about. */
export const inList = (item: ItemAnswer, listId: string): ListItem => ({
  ...item,
  listId: item.listId ?? listId,
});

const ListInfo = v.object({
  listId: v.string(),
  /** The one list of the account that the application shows. An account may have none. */
  defaultList: v.fallback(v.boolean(), false),
});

export const ListMetadata = v.fallback(readableItemsOf('notes beside a list', MetadataEntry), []);

export const ShoppingList = v.pipe(
  v.object({
    listInfo: ListInfo,
    listItems: readableItemsOf('items of a shopping list', ItemAnswer),
    listMetadata: ListMetadata,
  }),
  v.transform(({ listItems, ...list }) => ({
    ...list,
    listItems: listItems.map((item) => inList(item, list.listInfo.listId)),
  })),
);
export type ShoppingList = v.InferOutput<typeof ShoppingList>;

/** All of an account. None may seem to be gone because its items can't be read. */
export const ShoppingLists = v.pipe(
  readableItemsOf('shopping lists', v.looseObject({ listInfo: ListInfo })),
  v.array(ShoppingList),
);

/** By list id, as the service orders them. */
export type AllLists = ReadonlyMap<string, ShoppingList>;
