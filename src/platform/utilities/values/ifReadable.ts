import * as v from 'valibot';

/** A field that its record can do without: what is missing, null or can't be read counts as absent. */
export const ifReadable = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(schema), undefined);

/** Every field of a record, so that a schema forgets none: it would be gone without a word. */
export type FieldsOf<Item> = {
  [Field in keyof Item]-?: v.GenericSchema<unknown, Item[Field]>;
};
