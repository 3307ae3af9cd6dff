import * as v from 'valibot';

/**
 * A list whose items stand for themselves, in an answer or on the phone: those that are missing or
 * can't be read leave the others standing. `tell` hears what is wrong with each of these, and how
 * many items there were.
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
