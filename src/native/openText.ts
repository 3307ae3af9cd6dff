import * as v from 'valibot';

/** A known text, or an unknown one from a newer phone. */
export type OpenText<Known extends string> = Known | (string & NonNullable<unknown>);

/** Accepts any text, for values whose listeners report unexpected ones themselves. */
export function openText<Known extends string>(): v.GenericSchema<string, OpenText<Known>> {
  return v.string();
}
