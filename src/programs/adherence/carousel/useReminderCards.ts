import { DateTime } from 'luxon';

import { useLabDomain, type AdherenceDay, type AdherenceReminderSettings } from '#programs/base';
import { findAdherenceDay } from '#programs/data';

import { useClock } from '../useClock';
import { getActiveLabInfo, type ActiveLabInfo } from './getActiveLabInfo';

/** A program that runs, and its day at this moment. */
export interface ProgramToday extends ActiveLabInfo {
  /** Undefined outside the program's days. */
  day: AdherenceDay | undefined;
}

/** On the day of the given time. Without a reminder, at its start. */
const getReminderTime = (
  { adherenceReminderEnabled, reminderHour, reminderMinute }: AdherenceReminderSettings,
  now: number,
) => {
  const time = adherenceReminderEnabled ? { hour: reminderHour, minute: reminderMinute } : {};
  return DateTime.fromMillis(now).startOf('day').set(time).toMillis();
};

function isOpen({ catalogExperiment, day }: ProgramToday): boolean {
  const state = day?.outcome.outcomeState;
  // An answer of the person's own is one, also a "no".
  return catalogExperiment.collectionType === 'BOOLEAN' ? state === 'NO_DATA' : state !== 'ADHERED';
}

const NONE: never[] = [];

/**
 * The programs whose cards are to show now: all, or those whose reminder's time has come today and
 * whose day isn't done. The component is drawn again when that changes.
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
