import { createDateTimeFromISOString } from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { alarmLocalization, bedsideLocalization } from '#bedside/strings';

import {
  checkForEveryDay,
  checkForWeekDay,
  checkForWeekend,
  initializeChosenDayMap,
  isDateToday,
  isDateTomorrow,
} from './wakeTimes';

const DAYS = [
  ['MO', 'monday_label'],
  ['TU', 'tuesday_label'],
  ['WE', 'wednesday_label'],
  ['TH', 'thursday_label'],
  ['FR', 'friday_label'],
  ['SA', 'saturday_label'],
  ['SU', 'sunday_label'],
] as const;

const { getString } = alarmLocalization;

/**
 * The alarm's days in the device's zone: "Weekdays", or "Tomorrow" for an alarm that rings once.
 */
export function describeDays(configuration: AlarmConfiguration, zone: string): string {
  const { recurrence, scheduledTime } = configuration.trigger;

  if (!recurrence) {
    const dateTime = createDateTimeFromISOString(scheduledTime, zone);
    if (isDateToday(dateTime)) return getString('today_label');
    if (isDateTomorrow(dateTime)) return getString('tomorrow_label');
    return dateTime.toFormat('LLL dd, yyyy', { locale: 'en-US' });
  }

  if (checkForEveryDay(configuration)) return getString('alarm_recurrence_daily');
  const marked = Object.fromEntries((recurrence.byDay ?? []).map((day) => [day, true]));
  const days = { ...initializeChosenDayMap(false), ...marked };
  if (checkForWeekDay(days)) return getString('alarm_recurrence_weekdays');
  if (checkForWeekend(days)) return getString('alarm_recurrence_weekends');
  return DAYS.filter(([day]) => days[day])
    .map(([, label]) => bedsideLocalization.getString(label))
    .join(', ');
}
