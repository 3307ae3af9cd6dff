import * as v from 'valibot';

import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { filterMap, Log } from '#platform/utilities';

/** Every field of a record, so that a schema forgets none: it would be gone without a word. */
export type FieldsOf<Item> = {
  [Field in keyof Item]-?: v.GenericSchema<unknown, Item[Field]>;
};

/** What can't be read counts as absent. */
export const ifReadable = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(schema), undefined);

function explain([issue]: [v.BaseIssue<unknown>, ...unknown[]]): string {
  return `${v.getDotPath(issue) ?? ''}: ${issue.message}`;
}

/** Answers nothing for what can't be read, and notes why. */
function createReader<Item>(item: v.GenericSchema<unknown, Item>, reasons: string[]) {
  return (value: unknown): Item | undefined => {
    const parsed = v.safeParse(item, value);
    if (parsed.success) return parsed.output;
    reasons.push(explain(parsed.issues));
    return undefined;
  };
}

function logReasons(what: string, count: number, [reason, ...others]: string[]): void {
  if (reason === undefined) return;
  const leftOut = others.length + 1;
  Log.error(CLOUD_LAB_TAG, `${leftOut} of ${count} ${what} left out. The first: ${reason}`);
}

/** A list without the items that can't be read. One line of the log tells of them. */
export function readableItemsOf<Item extends object>(
  what: string,
  item: v.GenericSchema<unknown, Item>,
) {
  return v.pipe(
    v.array(v.unknown()),
    v.transform((values): Item[] => {
      const reasons: string[] = [];
      const items = filterMap(values, createReader(item, reasons));
      logReasons(what, values.length, reasons);
      return items;
    }),
  );
}

/** The same for what is known by its id. */
export function readableRecordOf<Item extends object>(
  what: string,
  item: v.GenericSchema<unknown, Item>,
) {
  return v.pipe(
    v.record(v.string(), v.unknown()),
    v.transform((values): Record<string, Item> => {
      const reasons: string[] = [];
      const read = createReader(item, reasons);
      const entries = Object.entries(values);
      const items = filterMap(entries, ([id, value]) => {
        const readable = read(value);
        return readable && ([id, readable] as const);
      });
      logReasons(what, entries.length, reasons);
      return Object.fromEntries(items);
    }),
  );
}
