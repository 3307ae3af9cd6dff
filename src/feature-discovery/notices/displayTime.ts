/*
 * Turns a notice's timing rule into a concrete moment. One kind of rule counts from the end of
 * onboarding and yields nothing while that is unknown. The other picks a random moment from a
 * fixed one onwards and ignores onboarding.
 */
import { DateTime, type Duration } from 'luxon';

import { log } from '../telemetry';

/** When a notice shows. The jitter spreads it, so that not all phones call the services at once. */
export type DisplayTime = { timeAfterOobe: Duration } | { baseTime: DateTime; jitter: Duration };

export const getCurrentDateTimeUtc = (): string => DateTime.utc().toISO();

function getRandomTimeWithJitter(baseTime: DateTime, jitter: Duration): DateTime {
  // The offset is a whole number of seconds below the jitter: 8 hours are 28800 seconds, so 0 to
  // 28799 are added.
  return baseTime.toUTC().plus({ seconds: Math.floor(Math.random() * jitter.as('seconds')) });
}

export function getNotificationDisplayTime(
  oobeCompleteTime: string | undefined,
  displayTime: DisplayTime,
): DateTime | undefined {
  if ('baseTime' in displayTime) {
    return getRandomTimeWithJitter(displayTime.baseTime, displayTime.jitter);
  }

  // An unreadable time gives an invalid DateTime, not an exception. With a completion on 1 March
  // at 09:00 UTC and three days to wait, the result is 4 March at 09:00 UTC.
  const completed = DateTime.fromISO(oobeCompleteTime ?? '', { zone: 'utc' });
  if (completed.isValid) return completed.plus(displayTime.timeAfterOobe);
  log.debug('getNotificationDisplayTime: No oobeCompleteTime.');
  return undefined;
}
