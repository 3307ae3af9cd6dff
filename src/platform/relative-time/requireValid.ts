import type { DateTime } from 'luxon';

/**
 * Throws for an invalid time. Otherwise, that would become "NaN-NaN-NaN" in a cache key or a
 * request.
 */
export function requireValid(time: DateTime): DateTime {
  if (time.isValid) return time;
  throw new RangeError(`No period holds an invalid time: ${time.invalidReason}.`);
}
