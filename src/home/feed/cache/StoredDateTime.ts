import { DateTime } from 'luxon';
import * as v from 'valibot';

/** Reads back the ISO 8601 text that `JSON.stringify` makes of a date and time. */
export const StoredDateTime = v.pipe(
  v.string(),
  v.transform((text): DateTime => DateTime.fromISO(text)),
  v.check(({ isValid }) => isValid, 'Invalid date and time'),
);
