import * as v from 'valibot';

import { PfpLog } from '#fitness-plan/base';

/** Without the value: it may be health data. Null is as good as nothing, and a list tells by itself. */
function tellOf(issue: v.BaseIssue<unknown> | undefined): void {
  const isNull = !issue?.path && issue?.input === null;
  if (!issue?.expected || isNull) return;
  PfpLog.error(`The recommendation service sent something else than ${issue.expected}`);
}

/** A field that an answer may lack. What can't be read is missing, and a line of the log tells. */
export const field = <Value>(form: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.optional(form), (found) => {
    tellOf(found?.issues?.[0]);
    return undefined;
  });

export const text = field(v.string());
export const number = field(v.number());
export const yesOrNo = field(v.boolean());
export const oneOf = <const Vocabulary extends Readonly<Record<string, string>>>(
  vocabulary: Vocabulary,
) => field(v.enum(vocabulary));
/** Kept, and not read. */
export const asSent = field(v.unknown());

/** A record within another, if it is one. Without its lists it makes the whole answer unreadable. */
export const within = <Value>(record: v.GenericSchema<unknown, Value>) =>
  v.optional(
    v.pipe(
      v.unknown(),
      v.transform((value) => (typeof value === 'object' && value ? value : undefined)),
      v.optional(record),
    ),
  );
