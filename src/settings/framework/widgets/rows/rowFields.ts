import * as v from 'valibot';

/** The fields that the payloads of all rows have. */
export const rowFields = {
  name: v.string(),
  description: v.optional(v.string()),
  tagText: v.optional(v.string()),
  testID: v.optional(v.string()),
};
