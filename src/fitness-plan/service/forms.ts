import * as v from 'valibot';

import { filterMap } from '#platform/utilities';

import { log } from './log';

/** Without the value: it may be health data. */
function noteUnreadable(issues: readonly v.BaseIssue<unknown>[] = []): void {
  const [issue] = issues;
  if (issue) log.error(`The recommendation service sent something else than ${issue.expected}`);
}

/**
 * A field that an answer may lack. Null is as good as nothing, and so is what can't be read: of
 * that a line of the log tells.
 */
export const field = <Value>(form: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(form), (found) => {
    if (found && found.value !== null) noteUnreadable(found.issues);
    return undefined;
  });

/**
 * A list without the items that can't be read. Where it isn't a `field`, no answer makes sense
 * without it.
 */
export const listOf = <Item>(item: v.GenericSchema<unknown, Item>) =>
  v.pipe(
    v.array(v.unknown()),
    v.transform((values) =>
      filterMap(values, (value) => {
        const { success, output, issues } = v.safeParse(item, value);
        if (success) return output;
        noteUnreadable(issues);
        return undefined;
      }),
    ),
  );

export const text = field(v.string());
export const number = field(v.number());
export const yesOrNo = field(v.boolean());
export const oneOf = <const Vocabulary extends Readonly<Record<string, string>>>(
  vocabulary: Vocabulary,
) => field(v.enum(vocabulary));
/** Kept, and not read. */
export const asSent = field(v.unknown());

/** A record within another. One that lacks its lists makes the whole answer unreadable. */
export const within = <Value>(record: v.GenericSchema<unknown, Value>) =>
  v.optional(
    v.pipe(
      v.nullable(record),
      v.transform((value) => value ?? undefined),
    ),
  );
