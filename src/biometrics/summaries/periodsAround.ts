import type { DateTime } from 'luxon';

import { createRelativeTime, type RelativeTime } from '#platform/relative-time';

/** The day, the week and the month that contain the time, in the phone's zone. */
export function periodsAround(time: DateTime): RelativeTime[] {
  return (['D', 'W', 'M'] as const).map((each) => createRelativeTime(time.toLocal(), each));
}
