import * as v from 'valibot';

const AddedAmount = v.object({
  name: v.string(),
  quantity: v.number(),
  /** A unit key: "COUNT". */
  unit: v.string(),
});
/** What somebody has added of an ingredient, apart from what was on the list already. */
export type AddedAmount = v.InferOutput<typeof AddedAmount>;

const OfflineAction = v.object({
  action: v.picklist(['ADD', 'EDIT', 'CHECKOFF', 'DELETE']),
  /** By this the service knows it again, however often it comes. */
  entryId: v.string(),
  listId: v.string(),
  /** Empty while the service doesn't know the item. */
  listItemId: v.string(),
  /** What the phone calls the item meanwhile. */
  localId: v.string(),
  /** The item's text, with this change. */
  listItemName: v.string(),
  completed: v.boolean(),
  /** The item's version on which the change was made. */
  version: v.number(),
  /** In epoch milliseconds. */
  timestamp: v.number(),
  /** The text is what stood there and this. So it holds only for that version. */
  added: v.optional(AddedAmount),
});
/** One change to one item, as it waits for the service. */
export type OfflineAction = v.InferOutput<typeof OfflineAction>;

/** What one press has changed. */
export const Press = v.object({ pressId: v.string(), actions: v.array(OfflineAction) });
export type Press = v.InferOutput<typeof Press>;
