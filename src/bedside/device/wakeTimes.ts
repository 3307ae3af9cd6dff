import { DateTime } from 'luxon';

import {
  Frequency,
  Weekday,
  WeekendDay,
  type AlarmConfiguration,
  type DayCode,
} from '#bedside/contract';
import { appLocalization } from '#bedside/device-texts';

const FORMAT_DATETIME_ISO_NO_TZ = "yyyy-MM-dd'T'HH:mm:ss";

/** By how many minutes each comes before the alarm: the light, and the search for light sleep. */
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

/** The time on its own clock, without a zone: "2025-06-16T07:00:00". */
export const formatDateTimeForAlarmISONoTimeZone = (dateTime: DateTime): string =>
  dateTime.set({ second: 0 }).toFormat(FORMAT_DATETIME_ISO_NO_TZ);

/** When the wake-up light begins. */
export const getWakeLightTime = (alarmTime: DateTime): DateTime =>
  alarmTime.minus({ minutes: WAKELIGHT_DURATION });

/** From when on the smart alarm may ring. */
export const getAlarmStartTime = (alarmTime: DateTime): DateTime =>
  alarmTime.minus({ minutes: ALARM_DURATION });

export const checkForEveryDay = ({ trigger }: Pick<AlarmConfiguration, 'trigger'>): boolean =>
  trigger.recurrence?.freq === Frequency.DAILY;

export const checkForWeekDay = (days: ChosenDays): boolean =>
  weekdays.every((day) => days[day]) && !weekendDays.some((day) => days[day]);

export const checkForWeekend = (days: ChosenDays): boolean =>
  weekendDays.every((day) => days[day]) && !weekdays.some((day) => days[day]);

/** "7:05 AM", whatever the phone's language. */
export const getAlarmTimeFormat = (dateTime: DateTime): string =>
  dateTime.toFormat('h:mm a', { locale: 'en-US' });

const nowThere = ({ zone }: DateTime) => DateTime.now().setZone(zone);

/** Whether the time is still to come today, in its own zone. */
export function isDateToday(dateTime: DateTime): boolean {
  const now = nowThere(dateTime);
  return dateTime.hasSame(now, 'day') && dateTime.startOf('minute') > now;
}

export const isDateTomorrow = (dateTime: DateTime): boolean =>
  dateTime.hasSame(nowThere(dateTime).plus({ days: 1 }), 'day');

/** What will happen when. `scheduledTime` stands on the device's clock. */
export function getAlarmConfigurationText(
  wakeUpLightOn: boolean,
  smartAlarmOn: boolean,
  scheduledTime: string,
): string {
  // In a zone without summer time, as the phone's may skip an hour that the device's has.
  const alarmTime = DateTime.fromISO(scheduledTime, { zone: 'utc', setZone: true });
  const scheduledAlarmTime = getAlarmTimeFormat(alarmTime);
  const wakeupLightTime = getAlarmTimeFormat(getWakeLightTime(alarmTime));
  const alarmStartTime = getAlarmTimeFormat(getAlarmStartTime(alarmTime));

  const light = wakeUpLightOn ? 'wakeLight_text' : 'text';
  if (!smartAlarmOn) {
    return appLocalization.getString(`oobe_alarmTime_${light}`, {
      scheduledAlarmTime,
      wakeupLightTime,
    });
  }
  return appLocalization.getString(
    wakeUpLightOn
      ? 'oobe_alarmTime_sleepTracking_wakeLight_text'
      : 'oobe_alarmTime_sleepTracking_Text',
    { scheduledAlarmTime, wakeupLightTime, alarmStartTime },
  );
}
