import type * as v from 'valibot';

export { ifReadable } from '#native';

/** All fields of a record. With this type, a schema that lacks one doesn't compile. */
export type FieldsOf<Item> = {
  [Field in keyof Item]-?: v.GenericSchema<unknown, Item[Field]>;
};
