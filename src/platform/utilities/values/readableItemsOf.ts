import * as v from 'valibot';

import { createLogger } from '../phone/Log';
import { guardNotNull } from './lists';

const log = createLogger('readableItemsOf');
const told = new Set<string>();

/** Logs an error once for each list, without the value, which may be health data. */
function tellOnce(what: string, issue: v.BaseIssue<unknown>): void {
  if (told.has(what)) return;
  told.add(what);
  const place = v.getDotPath(issue) ?? 'the root';
  log.error(`Some ${what} are left out: ${issue.expected ?? issue.type} expected at ${place}`);
}

/**
 * The schema of a list whose items are independent. Unreadable ones are left out, and the log says
 * that some of `what` are missing. If none can be read, the list is invalid. Null doesn't count as
 * an item.
 */
export function readableItemsOf<Item>(what: string, item: v.GenericSchema<unknown, Item>) {
  return v.pipe(
    v.array(v.unknown()),
    v.rawTransform(({ dataset, addIssue, NEVER }): Item[] => {
      const results = dataset.value.filter(guardNotNull).map((value) => v.safeParse(item, value));
      const readable = results.flatMap((result) => (result.success ? [result.output] : []));
      const odd = results.find((result) => !result.success);
      if (odd?.issues) tellOnce(what, odd.issues[0]);
      if (!odd || readable.length > 0) return readable;
      addIssue({ message: `None of these ${what} can be read.` });
      return NEVER;
    }),
  );
}
