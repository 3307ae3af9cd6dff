import * as v from 'valibot';

import { ifReadable, readableItemsOf } from '#platform/utilities';

const MetadataEntry = v.looseObject({ type: v.string() });
/** A typed note beside a list or an item: a category override, who has said it, recommendations. */
export type MetadataEntry = v.InferOutput<typeof MetadataEntry>;

/** An item as the service tells of it. */
export const ItemAnswer = v.object({
  /**
   * The service's id. An item that the service doesn't know yet has one that contains "offline".
   */
  id: v.string(),
  /**
   * The id of the write that made the item, if the service tells it. A phone that never heard the
   * answer to that write knows the item by it.
   */
  entryId: ifReadable(v.pipe(v.string(), v.uuid())),
  /** The list that the item belongs to. The service may show it merged into another list. */
  listId: ifReadable(v.string()),
  /** The text shown: "Eggs, 5". */
  value: v.string(),
  /** Whether the item is checked off. */
  completed: v.fallback(v.boolean(), false),
  /**
   * Changes with each change to the item, whoever makes it. Without a version, changes can't
   * conflict.
   */
  version: ifReadable(v.number()),
  categoryValue: v.fallback(v.string(), 'Other'),
  listItemMetadata: ifReadable(readableItemsOf('notes beside an item', MetadataEntry)),
});
type ItemAnswer = v.InferOutput<typeof ItemAnswer>;

export type ListItem = ItemAnswer & { listId: string };

/** Where the service doesn't name an item's list, it's the list that was asked about. */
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

/**
 * All lists of an account. One list that can't be read fails them all, or it would seem to be gone.
 */
export const ShoppingLists = v.pipe(
  readableItemsOf('shopping lists', v.looseObject({ listInfo: ListInfo })),
  v.array(ShoppingList),
);

/** The lists by id, in the service's order. */
export type AllLists = ReadonlyMap<string, ShoppingList>;
