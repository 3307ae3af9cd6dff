// For answers of many parts, of which one that is broken must leave the others standing.

import * as v from 'valibot';

import { guardNotNull } from '#platform/utilities';

/** A part that is missing or can't be read is null. */
export function orNull<Part>(part: v.GenericSchema<unknown, Part>) {
  return v.fallback(v.nullable(part), null);
}

/** A list without the items that are missing or can't be read. */
export function readableItemsOf<Item extends object>(item: v.GenericSchema<unknown, Item>) {
  return v.pipe(
    v.array(orNull(item)),
    v.transform((items): Item[] => items.filter(guardNotNull)),
  );
}
