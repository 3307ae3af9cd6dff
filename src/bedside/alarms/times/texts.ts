import type { DateTime } from 'luxon';

import type { AlarmRecurrence } from '#bedside/contract';

/** "Next alarm: Tue, 9:05 AM", in the phone's zone and language. */
export function mapDateTimeToNextAlarmString(
  _dateTime: DateTime | null | undefined,
  _useUpperCase = false,
): string {
  // Not built yet.
  return '';
}

/** "Weekdays" or "Mon, Wed". Empty for an alarm that doesn't repeat, or in an unknown way. */
export function alarmRecurrenceToString(_recurrence: AlarmRecurrence | undefined): string {
  // Not built yet.
  return '';
}
