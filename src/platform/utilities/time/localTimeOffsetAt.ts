import { DateTime } from 'luxon';

import { readPhoneTimeZone } from '#native';

import { MINUTES_IN_HOUR } from './timeConstants';

/**
 * The offset from UTC in hours at a record's start, which is an ISO text. It decides to which day
 * the record belongs. The present offset may differ after a change of the clocks. The phone doesn't
 * know its earlier zones, so a record that waits has to store its offset when it's created. After a
 * flight, the band may begin a record before anybody opens the application, so the zone is read anew.
 */
export const localTimeOffsetAt = (start: string): number =>
  DateTime.fromISO(start, { zone: readPhoneTimeZone() }).offset / MINUTES_IN_HOUR;
