import * as v from 'valibot';

/** A field that its record can do without: what is missing, null or can't be read counts as absent. */
export const ifReadable = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(schema), undefined);
