import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

/** The `edges` of a page that says less than the rest of the answer: it may be missing or unreadable. */
export function edgesOf<Edge extends object>(what: string, edge: v.GenericSchema<unknown, Edge>) {
  return v.fallback(readableItemsOf(what, edge), []);
}
