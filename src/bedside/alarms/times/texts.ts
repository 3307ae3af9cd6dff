import { DateTime } from 'luxon';

import { Frequency, Weekday, WeekendDay, type AlarmRecurrence } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { inCapitals } from '#ui/strings';

import { dayCodes, intervalOf } from './calendar';

const { getString } = alarmLocalization;

function describeTime(time: DateTime): string {
  const now = DateTime.now();
  if (time <= now.plus({ days: 1 })) return time.toFormat('t');
  return time.toFormat(time < now.startOf('day').plus({ days: 7 }) ? 'ccc, t' : 'LLL d, t');
}

/**
 * A text such as "Next alarm: Tue, 9:05 AM", in the phone's zone and language. Without a time, it
 * says that there is none.
 */
export function mapDateTimeToNextAlarmString(
  dateTime: DateTime | null | undefined,
  useUpperCase = false,
): string {
  const line = dateTime
    ? getString('next_alarm_text_prefix', { alarmTime: describeTime(dateTime.toLocal()) })
    : getString('next_alarm_text_no_alarms');
  return useUpperCase ? inCapitals(line) : line;
}

/**
 * The names of the days. They are in English like all texts around them, whatever the phone's
 * language.
 */
const dayNames = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

const isExactly = (byDay: readonly string[], days: readonly string[]) =>
  new Set(byDay).size === days.length && days.every((day) => byDay.includes(day));

function describeDays(byDay: readonly string[]): string {
  if (isExactly(byDay, Object.values(WeekendDay))) return getString('alarm_recurrence_weekends');
  if (isExactly(byDay, Object.values(Weekday))) return getString('alarm_recurrence_weekdays');
  return dayNames.filter((_, index) => byDay.some((code) => code === dayCodes[index])).join(', ');
}

/**
 * The days of an alarm, such as "Weekdays" or "Mon, Wed". Empty if it doesn't repeat, or in an
 * unknown way.
 */
export function alarmRecurrenceToString(recurrence: AlarmRecurrence | undefined): string {
  if (!recurrence) return '';
  const interval = intervalOf(recurrence);

  switch (recurrence.freq) {
    case Frequency.DAILY:
      return interval === 1
        ? getString('alarm_recurrence_daily')
        : getString('alarm_recurrence_some_days', { interval });
    case Frequency.WEEKLY: {
      const days = describeDays(recurrence.byDay ?? []);
      return interval === 1 ? days : getString('alarm_recurrence_some_weeks', { days, interval });
    }
    default:
      return '';
  }
}
