import { DateTime } from 'luxon';

import { getCurrentDateTime, type DeviceSettings } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { formatTime } from '#ui/strings';

import type { AlarmFormInput } from './AlarmFormInput';

const { getString } = alarmLocalization;

const SMART_ALARM_MINUTES = 30;

/** Describes when an alarm rings: "Alarm rings at 7:00 AM, light starts at 6:40 AM". */
export function describeRinging(
  { dateTime, recurrence, tone, light, smart }: AlarmFormInput,
  settings: DeviceSettings | undefined,
): string {
  // What would have begun before now begins at once.
  const earliest = DateTime.min(dateTime, getCurrentDateTime(dateTime.zone));
  const before = (minutes: number) => {
    const time = dateTime.minus({ minutes });
    return formatTime(recurrence ? time : DateTime.max(time, earliest));
  };
  const sentences: string[] = [];

  if (tone && smart) {
    const [startTime, endTime] = [before(SMART_ALARM_MINUTES), before(0)];
    sentences.push(getString('alarm_form_smart_alarm_description', { startTime, endTime }));
  } else if (tone) {
    const scheduledTime = before(0);
    sentences.push(getString('alarm_form_regular_alarm_description', { scheduledTime }));
  }

  if (light && settings && !settings.unread.wakeLightConfiguration) {
    const startTime = before(settings.wakeLightConfiguration.duration);
    sentences.push(getString('alarm_form_light_description', { startTime }));
  }

  const text = sentences.join(', ');
  return text.charAt(0).toUpperCase() + text.slice(1);
}
