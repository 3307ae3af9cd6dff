import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

const MetadataEntry = v.looseObject({ type: v.string() });
/** A typed note beside a list or an item: a category override, who has said it, recommendations. */
export type MetadataEntry = v.InferOutput<typeof MetadataEntry>;

export const ListItem = v.object({
  /** The service's. What the service doesn't know yet has one that contains "offline". */
  id: v.string(),
  /**
   * Of the write that has made it, as the service tells with each answer. So a phone that never
   * heard the answer to that write knows the item again.
   */
  entryId: v.optional(v.string()),
  listId: v.string(),
  /** The text shown: "Eggs, 5". */
  value: v.string(),
  /** Checked off. */
  completed: v.boolean(),
  /** Another one after each change, whoever has made it. */
  version: v.number(),
  categoryValue: v.string(),
  updatedDateTime: v.number(),
  listItemMetadata: v.optional(v.array(MetadataEntry)),
});
export type ListItem = v.InferOutput<typeof ListItem>;

const ListInfo = v.object({
  listId: v.string(),
  listName: v.optional(v.string()),
  /** The one list of the account that the application shows. An account may have none. */
  defaultList: v.boolean(),
});
type ListInfo = v.InferOutput<typeof ListInfo>;

export const ShoppingList = v.object({
  listInfo: ListInfo,
  listItems: readableItemsOf(ListItem),
  listMetadata: v.fallback(v.array(MetadataEntry), []),
});
export type ShoppingList = v.InferOutput<typeof ShoppingList>;

/** All of an account. Where there are some and none can be read, nobody knows what it has. */
export const ShoppingLists = v.union([
  v.strictTuple([]),
  v.pipe(readableItemsOf(ShoppingList), v.nonEmpty()),
]);

/** By list id, as the service orders them. */
export type AllLists = ReadonlyMap<string, ShoppingList>;
