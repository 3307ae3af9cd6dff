import { DateTime } from 'luxon';

import {
  useClock,
  useLabDomain,
  type AdherenceDay,
  type AdherenceReminderSettings,
} from '#programs/base';
import { findAdherenceDay } from '#programs/data';

import { getActiveLabInfo, type ActiveLabInfo } from './getActiveLabInfo';

/** A running program with its present day. */
export interface ProgramToday extends ActiveLabInfo {
  /** The present day. Undefined before and after the program. */
  day: AdherenceDay | undefined;
}

/**
 * When to remind of a program on the day of the given time. Without a reminder, it's the day's
 * start.
 */
const getReminderTime = (
  { adherenceReminderEnabled, reminderHour, reminderMinute }: AdherenceReminderSettings,
  now: number,
) => {
  const time = adherenceReminderEnabled ? { hour: reminderHour, minute: reminderMinute } : {};
  return DateTime.fromMillis(now).startOf('day').set(time).toMillis();
};

function isOpen({ catalogExperiment, day }: ProgramToday): boolean {
  const state = day?.outcome.outcomeState;
  // For days with a yes or no, any answer counts as done, even a "no".
  return catalogExperiment.collectionType === 'BOOLEAN' ? state === 'NO_DATA' : state !== 'ADHERED';
}

const NONE: never[] = [];

/**
 * Gives the programs whose cards show now: all, or those whose reminder's time has come today and
 * whose day isn't done. The component is redrawn when that changes.
 */
export function useReminderCards(alwaysShowCards: boolean): readonly ProgramToday[] {
  const programs = useLabDomain(getActiveLabInfo) ?? NONE;
  const settings = useLabDomain((lab) => lab.adherenceReminderSettings);

  const reminderTimeOf = ({ userExperimentWrapper }: ActiveLabInfo, now: number) => {
    const own = settings?.[userExperimentWrapper.userExperimentInstance.experimentInstanceId];
    return own ? getReminderTime(own, now) : 0;
  };
  const now = useClock((time) => [
    DateTime.fromMillis(time).endOf('day').toMillis() + 1,
    ...programs.flatMap((program) => [
      reminderTimeOf(program, time),
      Date.parse(findAdherenceDay(program.userExperimentWrapper, time)?.endTime ?? ''),
    ]),
  ]);

  return programs
    .map((program) => ({ ...program, day: findAdherenceDay(program.userExperimentWrapper, now) }))
    .filter(
      (program) => alwaysShowCards || (reminderTimeOf(program, now) <= now && isOpen(program)),
    );
}
