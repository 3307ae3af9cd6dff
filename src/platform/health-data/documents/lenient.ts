// For answers of many parts, of which one that is broken must leave the others standing.

import * as v from 'valibot';

/** A part that is missing or can't be read is null. */
export function orNull<Part>(part: v.GenericSchema<unknown, Part>) {
  return v.fallback(v.nullable(part), null);
}

/**
 * A list without the items that are missing or can't be read. `tell` hears what is wrong with each of
 * these, and how many items there were.
 */
export function readableItemsOf<Item>(
  item: v.GenericSchema<unknown, Item>,
  tell?: (issues: readonly v.BaseIssue<unknown>[], count: number) => void,
) {
  return v.pipe(
    v.array(v.unknown()),
    v.transform((values): Item[] => {
      const results = values.map((value) => v.safeParse(item, value));
      const issues = results.flatMap((result) => (result.success ? [] : [result.issues[0]]));
      if (issues.length > 0) tell?.(issues, values.length);
      return results.flatMap((result) => (result.success ? [result.output] : []));
    }),
  );
}
