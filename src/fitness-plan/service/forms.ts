import * as v from 'valibot';

import { PfpLog } from '#fitness-plan/base';

/**
 * Logs what was expected, without the value, as it may be health data. Null counts as missing, and
 * lists log their own failures.
 */
function tellOf(issue: v.BaseIssue<unknown> | undefined): void {
  const isNull = !issue?.path && issue?.input === null;
  if (!issue?.expected || isNull) return;
  PfpLog.error(`The recommendation service sent something else than ${issue.expected}`);
}

/**
 * A field that an answer may lack. If it can't be read, it counts as missing, and that is logged.
 */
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
/** A field that is passed on without being read. */
export const asSent = field(v.unknown());

/**
 * An optional record within another. If it lacks a required list, the whole answer can't be read.
 */
export const within = <Value>(record: v.GenericSchema<unknown, Value>) =>
  v.optional(
    v.pipe(
      v.unknown(),
      v.transform((value) => (typeof value === 'object' && value ? value : undefined)),
      v.optional(record),
    ),
  );
