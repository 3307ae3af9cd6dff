import { Frequency, Weekday, WeekendDay, type AlarmRecurrence } from '#bedside/contract';

/** The weekdays, from Monday on. */
export const repeatDays = [
  { code: Weekday.MONDAY, label: 'alarm_form_recurrence_day_label_monday' },
  { code: Weekday.TUESDAY, label: 'alarm_form_recurrence_day_label_tuesday' },
  { code: Weekday.WEDNESDAY, label: 'alarm_form_recurrence_day_label_wednesday' },
  { code: Weekday.THURSDAY, label: 'alarm_form_recurrence_day_label_thursday' },
  { code: Weekday.FRIDAY, label: 'alarm_form_recurrence_day_label_friday' },
  { code: WeekendDay.SATURDAY, label: 'alarm_form_recurrence_day_label_saturday' },
  { code: WeekendDay.SUNDAY, label: 'alarm_form_recurrence_day_label_sunday' },
] as const;

const allCodes: readonly string[] = repeatDays.map(({ code }) => code);

/** The selected days. */
export function daysOf(recurrence: AlarmRecurrence | undefined): readonly string[] {
  if (recurrence?.freq === Frequency.DAILY) return allCodes;
  return recurrence?.byDay ?? [];
}

/** Selects a day, or deselects it. Without any, the alarm rings once. */
export function switchDay(
  recurrence: AlarmRecurrence | undefined,
  code: string,
): AlarmRecurrence | undefined {
  const marked = daysOf(recurrence);
  const byDay = marked.includes(code)
    ? marked.filter((one) => one !== code)
    : [...marked, code].toSorted((one, other) => allCodes.indexOf(one) - allCodes.indexOf(other));
  if (byDay.length === 0) return undefined;

  // An alarm of every other week keeps that interval.
  const interval = (recurrence?.freq === Frequency.WEEKLY && recurrence.interval) || 1;
  return byDay.length === allCodes.length && interval === 1
    ? { freq: Frequency.DAILY, interval }
    : { freq: Frequency.WEEKLY, byDay, interval };
}
