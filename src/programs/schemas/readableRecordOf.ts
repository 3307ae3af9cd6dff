import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

/** Like `readableItemsOf`, but for records with ids as keys. */
export const readableRecordOf = <Item>(what: string, item: v.GenericSchema<unknown, Item>) =>
  v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform((record): unknown => Object.entries(record)),
    readableItemsOf(what, v.tuple([v.string(), item])),
    v.transform((entries): Record<string, Item> => Object.fromEntries(entries)),
  );
