import * as v from 'valibot';

import { readableItemsOf } from '#platform/utilities';

/**
 * The schema for the `edges` of a page. If they are missing or unreadable, the rest of the answer
 * still counts.
 */
export function edgesOf<Edge extends object>(what: string, edge: v.GenericSchema<unknown, Edge>) {
  return v.fallback(readableItemsOf(what, edge), []);
}
