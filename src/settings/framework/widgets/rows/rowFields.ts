import * as v from 'valibot';

/** What the payloads of all rows have in common. */
export const rowFields = {
  name: v.string(),
  description: v.optional(v.string()),
  tagText: v.optional(v.string()),
  testID: v.optional(v.string()),
};
