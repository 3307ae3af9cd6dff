import { DateTime } from 'luxon';

import { range } from '#platform/utilities';
import type { AdherenceReminderSettings, UserExperimentWrapper } from '#programs/base';

import { findAdherenceDay } from '../rules/days';

/** Some phones hold only 64 notices, and five programs may run at once. */
const PLANNED_DAYS = 7;

/** When to remind of a program, in epoch milliseconds: on all of the next days that aren't done. */
export function getDueTimes(
  wrapper: UserExperimentWrapper,
  { adherenceReminderEnabled, reminderHour, reminderMinute }: AdherenceReminderSettings,
): number[] {
  if (!adherenceReminderEnabled) return [];

  const now = DateTime.now();
  const onDay = (days: number) =>
    now.startOf('day').plus({ days }).set({ hour: reminderHour, minute: reminderMinute });
  const first = onDay(0) > now ? 0 : 1;

  const { startTime, expectedEndTime } = wrapper.userExperimentInstance;
  return range(first, first + PLANNED_DAYS)
    .map((days) => onDay(days).toMillis())
    .filter((time) => startTime <= time && time < expectedEndTime)
    .filter((time) => findAdherenceDay(wrapper, time)?.outcome.outcomeState !== 'ADHERED');
}
