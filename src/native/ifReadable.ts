import * as v from 'valibot';

/** A field that its record doesn't need. If it's missing, null or unreadable, it's undefined. */
export const ifReadable = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(schema), undefined);
