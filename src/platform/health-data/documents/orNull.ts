import * as v from 'valibot';

/**
 * The schema for an optional part. If it's missing or unreadable it is null, and the other parts
 * still count.
 */
export function orNull<Part>(part: v.GenericSchema<unknown, Part>) {
  return v.fallback(v.nullable(part), null);
}
