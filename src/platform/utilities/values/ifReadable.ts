import type * as v from 'valibot';

export { ifReadable } from '#native';

/** Every field of a record, so that a schema forgets none: it would be gone without a word. */
export type FieldsOf<Item> = {
  [Field in keyof Item]-?: v.GenericSchema<unknown, Item[Field]>;
};
