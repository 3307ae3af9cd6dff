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
    /** The person didn't say this, so the item loses its speaker. */
    'SPEAKER_ATTRIBUTION_FEEDBACK',
  ]),
  /** By this id the service knows the change again, however often it comes. */
  entryId: v.string(),
  /** The list that the item belongs to. */
  listId: v.string(),
  /** The list that shows the item, if the service has merged the item's own list into it. */
  mergedListId: v.optional(v.string()),
  /** The service's id of the item. Empty while the service doesn't know the item. */
  listItemId: v.string(),
  /** An id that stays the same when the service gives the item its own: see `localIdOf`. */
  localId: v.string(),
  /** The item's text, with this change. */
  listItemName: v.string(),
  completed: v.boolean(),
  /**
   * The version of the item on which the change was made. None if the person has never seen the
   * item's text as it is, or the service counts no versions.
   */
  version: v.optional(v.number()),
  /** When the person made the change, in epoch milliseconds. */
  timestamp: v.number(),
  /**
   * What was added to the item's amount. The text contains it, so it holds for that version alone.
   */
  added: v.optional(AddedAmount),
});
/** One change to one item, as it waits for the service. */
export type OfflineAction = v.InferOutput<typeof OfflineAction>;

/** All changes of one press. They are kept together, so that all of them are made or none. */
export const Press = v.object({ pressId: v.string(), actions: v.array(OfflineAction) });
export type Press = v.InferOutput<typeof Press>;
