import { DateTime } from 'luxon';

import type { ProfileChange, UserProfile } from '#platform/persons';

// A birthday is the same day everywhere, so it is read and written in UTC.

/** The birthday. Undefined if a field is missing, or if the calendar has no such day. */
export function birthDateOf({ birthYear, birthMonth, birthDay }: UserProfile) {
  if (!birthYear || !birthMonth || !birthDay) return undefined;
  const date = DateTime.utc(birthYear, birthMonth, birthDay);
  return date.isValid ? date : undefined;
}

export function birthDateChanges(date: Date): ProfileChange[] {
  return [
    { type: 'birthYear', value: date.getUTCFullYear() },
    { type: 'birthMonth', value: date.getUTCMonth() + 1 },
    { type: 'birthDay', value: date.getUTCDate() },
  ];
}
