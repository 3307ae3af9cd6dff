import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

/** As `readableItemsOf`, for what is known by its id. */
export function readableRecordOf<Item>(what: string, item: v.GenericSchema<unknown, Item>) {
  const entries = readableItemsOf(what, v.tuple([v.string(), item]));
  return v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform((record): Record<string, Item> =>
      Object.fromEntries(v.parse(entries, Object.entries(record))),
    ),
  );
}
