import { DateTime } from 'luxon';
import * as v from 'valibot';

/** Accepts the name of a time zone. */
export const TimeZone = v.pipe(
  v.string(),
  v.check((zone) => DateTime.now().setZone(zone).isValid, 'There is no such time zone.'),
);
