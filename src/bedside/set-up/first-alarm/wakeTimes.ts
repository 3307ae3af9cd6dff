import type { DateTime } from 'luxon';

import { createDateTimeFromISOString, getCurrentDateTime } from '#bedside/alarms';
import {
  Frequency,
  Weekday,
  WeekendDay,
  type AlarmConfiguration,
  type DayCode,
} from '#bedside/contract';
import { bedsideLocalization } from '#bedside/strings';
import { formatTime } from '#ui/strings';

/** How many minutes before the alarm the light and the search for light sleep begin. */
const WAKELIGHT_DURATION = 20;
const ALARM_DURATION = 30;

const weekdays = Object.values(Weekday);
const weekendDays = Object.values(WeekendDay);

export type ChosenDays = Readonly<Record<DayCode, boolean>>;

export const initializeChosenDayMap = (value: boolean): ChosenDays => ({
  MO: value,
  TU: value,
  WE: value,
  TH: value,
  FR: value,
  SA: value,
  SU: value,
});

export const checkForEveryDay = ({ trigger }: Pick<AlarmConfiguration, 'trigger'>): boolean =>
  trigger.recurrence?.freq === Frequency.DAILY;

export const checkForWeekDay = (days: ChosenDays): boolean =>
  weekdays.every((day) => days[day]) && !weekendDays.some((day) => days[day]);

export const checkForWeekend = (days: ChosenDays): boolean =>
  weekendDays.every((day) => days[day]) && !weekdays.some((day) => days[day]);

/** Whether the time is still to come today, in its own zone. */
export function isDateToday(dateTime: DateTime): boolean {
  const now = getCurrentDateTime(dateTime.zone);
  return dateTime.hasSame(now, 'day') && dateTime.startOf('minute') > now;
}

export const isDateTomorrow = (dateTime: DateTime): boolean =>
  dateTime.hasSame(getCurrentDateTime(dateTime.zone).plus({ days: 1 }), 'day');

function chooseText(hasLight: boolean, isSmart: boolean) {
  if (isSmart) {
    return hasLight
      ? 'oobe_alarmTime_sleepTracking_wakeLight_text'
      : 'oobe_alarmTime_sleepTracking_Text';
  }
  return hasLight ? 'oobe_alarmTime_wakeLight_text' : 'oobe_alarmTime_text';
}

/** Describes the times of the alarm's parts. `scheduledTime` is on the device's clock. */
export function getAlarmConfigurationText(
  wakeUpLightOn: boolean,
  smartAlarmOn: boolean,
  scheduledTime: string,
): string {
  // This uses a zone without summer time, because the phone's may skip an hour that the device's
  // has.
  const alarmTime = createDateTimeFromISOString(scheduledTime, 'utc');
  const minutesBefore = (minutes: number) => formatTime(alarmTime.minus({ minutes }));

  return bedsideLocalization.getString(chooseText(wakeUpLightOn, smartAlarmOn), {
    scheduledAlarmTime: minutesBefore(0),
    wakeupLightTime: minutesBefore(WAKELIGHT_DURATION),
    alarmStartTime: minutesBefore(ALARM_DURATION),
  });
}
