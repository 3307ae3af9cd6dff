import * as v from 'valibot';

const AddedAmount = v.object({
  name: v.string(),
  quantity: v.number(),
  /** A unit key: "COUNT". */
  unit: v.string(),
});
/** What somebody adds of an ingredient, apart from what is on the list already. */
export type AddedAmount = v.InferOutput<typeof AddedAmount>;

const OfflineAction = v.object({
  action: v.picklist([
    'ADD',
    'EDIT',
    'CHECKOFF',
    'DELETE',
    /** The person hasn't said it: who has goes from the item. */
    'SPEAKER_ATTRIBUTION_FEEDBACK',
  ]),
  /** By this the service knows it again, however often it comes. */
  entryId: v.string(),
  /** The list that the item belongs to. */
  listId: v.string(),
  /** The one that shows it: the service may have merged the two. */
  mergedListId: v.optional(v.string()),
  /** Empty while the service doesn't know the item. */
  listItemId: v.string(),
  /** What stays the same when the service gives the item an id: see `localIdOf`. */
  localId: v.string(),
  /** The item's text, with this change. */
  listItemName: v.string(),
  completed: v.boolean(),
  /**
   * The version of the item on which the change was made. None if the person has never seen the
   * item's text as it is, or the service counts no versions.
   */
  version: v.optional(v.number()),
  /** In epoch milliseconds. */
  timestamp: v.number(),
  /** The text is what stood there and this. So it holds for that version alone. */
  added: v.optional(AddedAmount),
});
/** One change to one item, as it waits for the service. */
export type OfflineAction = v.InferOutput<typeof OfflineAction>;

/** What one press has changed: kept as one, so that there's all of it or nothing. */
export const Press = v.object({ pressId: v.string(), actions: v.array(OfflineAction) });
export type Press = v.InferOutput<typeof Press>;
