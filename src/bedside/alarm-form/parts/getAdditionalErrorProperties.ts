import type { DateTime } from 'luxon';

import {
  alarmRecurrenceToString,
  formatDateToLocaleString,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { AlarmRecurrence } from '#bedside/contract';
import { formatTime } from '#ui/strings';

import { getShownTime } from '../form/AlarmFormInput';

/** The alarm's time and schedule, as an error message names them. */
export interface AdditionalErrorProperties {
  formattedTime: string;
  schedule: string;
}

/** The time and schedule as texts: "7:05 AM", and "Weekdays" or "Aug 25, 2022". */
export const getAdditionalErrorProperties = (
  dateTime: DateTime,
  recurrence?: AlarmRecurrence,
): AdditionalErrorProperties => ({
  formattedTime: formatTime(dateTime),
  schedule: alarmRecurrenceToString(recurrence) || formatDateToLocaleString(dateTime),
});

export const getErrorPropertiesOf = (alarm: DeviceAlarm): AdditionalErrorProperties =>
  getAdditionalErrorProperties(getShownTime(alarm), alarm.trigger.recurrence);
