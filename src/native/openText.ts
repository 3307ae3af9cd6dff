import * as v from 'valibot';

/** One of the known texts, or one that a newer phone has added. */
export type OpenText<Known extends string> = Known | (string & NonNullable<unknown>);

/** Lets any text through: for values whose listeners report the unexpected ones themselves. */
export function openText<Known extends string>(): v.GenericSchema<string, OpenText<Known>> {
  return v.string();
}
