import * as v from 'valibot';

import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { Log, readableItemsOf as listOfReadable } from '#platform/utilities';

const explain = (issue: v.BaseIssue<unknown>) => `${v.getDotPath(issue) ?? ''}: ${issue.message}`;

/** A list without the items that can't be read. One line of the log tells of them. */
export const readableItemsOf = <Item>(what: string, item: v.GenericSchema<unknown, Item>) =>
  listOfReadable(item, (issues, count) => {
    const [first] = issues.map(explain);
    const leftOut = `${issues.length} of ${count} ${what} left out`;
    Log.error(CLOUD_LAB_TAG, `${leftOut}. The first: ${first}`);
  });

/** The same for what is known by its id. */
export function readableRecordOf<Item>(what: string, item: v.GenericSchema<unknown, Item>) {
  const entries = readableItemsOf(what, v.tuple([v.string(), item]));
  return v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform((record): Record<string, Item> =>
      Object.fromEntries(v.parse(entries, Object.entries(record))),
    ),
  );
}
