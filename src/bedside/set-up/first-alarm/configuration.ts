import {
  createDateTimeFromISOString,
  getCurrentDateTime,
  moveToPickedTime,
  toToneAsset,
  toTrigger,
} from '#bedside/alarms';
import {
  Frequency,
  Weekday,
  type AlarmConfiguration,
  type AlarmRecurrence,
  type AlarmTone,
} from '#bedside/contract';

const WEEKDAYS: AlarmRecurrence = {
  freq: Frequency.WEEKLY,
  byDay: Object.values(Weekday),
  interval: 1,
};

/** The trigger for the next such time of day on the device's clock. */
function repeatAt(time: string, zone: string, recurrence: AlarmRecurrence) {
  // The time is read in UTC, which skips no time of day.
  const picked = createDateTimeFromISOString(time, 'utc');
  return toTrigger({
    dateTime: moveToPickedTime(getCurrentDateTime(zone), picked, true),
    recurrence,
  });
}

/** The suggested alarm: from Monday to Friday, with the wake-up light. `time` is "07:00". */
export const getDefaultAlarmConfiguration = (
  time: string,
  zone: string,
  tone: AlarmTone | undefined,
): AlarmConfiguration => ({
  assets: [toToneAsset(tone)],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' },
  ],
  trigger: repeatAt(time, zone, WEEKDAYS),
});

/**
 * The same alarm with its next ringing from now on, because the page may have been open for some
 * time.
 */
export function renewTrigger(configuration: AlarmConfiguration, zone: string): AlarmConfiguration {
  const { scheduledTime, recurrence } = configuration.trigger;
  if (!recurrence) return configuration;
  return { ...configuration, trigger: repeatAt(scheduledTime, zone, recurrence) };
}
