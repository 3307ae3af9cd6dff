import * as v from 'valibot';

/** A part that is missing or can't be read is null, and leaves the others standing. */
export function orNull<Part>(part: v.GenericSchema<unknown, Part>) {
  return v.fallback(v.nullable(part), null);
}
