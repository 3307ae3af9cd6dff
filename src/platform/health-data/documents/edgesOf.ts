import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

/** The `edges` of a page: a list without what can't be read in it, as a null. There may be no list. */
export function edgesOf<Edge extends object>(what: string, edge: v.GenericSchema<unknown, Edge>) {
  return v.nullish(readableItemsOf(what, edge), []);
}
