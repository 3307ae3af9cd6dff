import { DateTime } from 'luxon';

import { MINUTES_IN_HOUR } from './timeConstants';

/**
 * The offset from UTC in hours, which decides the day that a record belongs to: that of its own start,
 * given as ISO text. The present one is another after the clocks have changed. Nor does the phone know
 * where it was then, so a record that waits notes its offset when it's made.
 */
export const localTimeOffsetAt = (start: string): number =>
  DateTime.fromISO(start).offset / MINUTES_IN_HOUR;
