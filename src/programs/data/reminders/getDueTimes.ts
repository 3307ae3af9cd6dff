import { DateTime } from 'luxon';

import { range } from '#platform/utilities';
import type { AdherenceReminderSettings, UserExperimentWrapper } from '#programs/base';

import { findAdherenceDay } from '../rules/days';

/**
 * Gives when to remind of a program, in epoch milliseconds: on each of the next days that isn't
 * done.
 */
export function getDueTimes(
  wrapper: UserExperimentWrapper,
  { adherenceReminderEnabled, reminderHour, reminderMinute }: AdherenceReminderSettings,
  plannedDays: number,
): number[] {
  if (!adherenceReminderEnabled) return [];

  const now = DateTime.now();
  const onDay = (days: number) =>
    now.startOf('day').plus({ days }).set({ hour: reminderHour, minute: reminderMinute });
  const first = onDay(0) > now ? 0 : 1;

  const { startTime, expectedEndTime } = wrapper.userExperimentInstance;
  return range(first, first + plannedDays)
    .map((days) => onDay(days).toMillis())
    .filter((time) => startTime <= time && time < expectedEndTime)
    .filter((time) => findAdherenceDay(wrapper, time)?.outcome.outcomeState !== 'ADHERED');
}
