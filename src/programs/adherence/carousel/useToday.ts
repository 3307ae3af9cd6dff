import { DateTime } from 'luxon';

import { useLabDomain, type AdherenceDay, type AdherenceReminderSettings } from '#programs/base';
import { findAdherenceDay } from '#programs/data';

import { useClock } from '../useClock';
import type { ActiveLabInfo } from './getActiveLabInfo';

/** On the day of the given time. */
const getReminderTime = (
  { reminderHour: hour, reminderMinute: minute }: AdherenceReminderSettings,
  now: number,
) => DateTime.fromMillis(now).startOf('day').set({ hour, minute }).toMillis();

interface Today {
  /** Undefined outside the program's days. */
  day: AdherenceDay | undefined;
  /** The person wants to hear of it later today. */
  isReminderPending: boolean;
}

/** Today, as a program's reminder card sees it. The card is drawn again when that changes. */
export function useToday({ userExperimentWrapper: wrapper }: ActiveLabInfo): Today {
  const { experimentInstanceId } = wrapper.userExperimentInstance;
  const settings = useLabDomain((lab) => lab.adherenceReminderSettings?.[experimentInstanceId]);
  const reminder = settings?.adherenceReminderEnabled ? settings : undefined;

  const now = useClock((time) => [
    reminder ? getReminderTime(reminder, time) : 0,
    DateTime.fromMillis(time).endOf('day').toMillis() + 1,
    Date.parse(findAdherenceDay(wrapper, time)?.endTime ?? ''),
  ]);
  return {
    day: findAdherenceDay(wrapper, now),
    isReminderPending: reminder !== undefined && getReminderTime(reminder, now) > now,
  };
}
