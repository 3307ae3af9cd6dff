import type { DateTime } from 'luxon';

import { getString } from '#nutrition/strings';
import { createCustomError } from '#platform/utilities';

const WEEKDAYS = [
  getString('monday'),
  getString('tuesday'),
  getString('wednesday'),
  getString('thursday'),
  getString('friday'),
  getString('saturday'),
  getString('sunday'),
];

const WeekdayError = createCustomError('WeekdayError');

/** The day's name: "Monday". */
export function getDayOfWeek(date: DateTime): string {
  const name = WEEKDAYS[date.weekday - 1];
  if (name === undefined) throw new WeekdayError('Invalid Day from Date Time');
  return name;
}

/** The number of the weekday with this name, from 1 for Monday to 7. */
export function getWeekdayIndex(name: string): number {
  const index = WEEKDAYS.indexOf(name);
  if (index === -1) throw new WeekdayError('Invalid Weekday Name');
  return index + 1;
}
