import * as v from 'valibot';

import { ensureNonNull } from '#platform/utilities';

/** The `edges` of a page: a list without the nulls that the service may put in it, or in its place. */
export function edgesOf<Edge extends object>(edge: v.GenericSchema<unknown, Edge | null>) {
  return v.pipe(
    v.nullish(v.array(v.nullable(edge)), []),
    v.transform((edges): Edge[] => edges.filter(ensureNonNull)),
  );
}
