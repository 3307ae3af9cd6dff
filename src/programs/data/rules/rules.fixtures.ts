/*
 * Builds a program wrapper from a first midnight and a list of day states. The number of states
 * sets the length, so the last day, the segment and the program all end at the same moment.
 */
import { DateTime } from 'luxon';

import type {
  AdherenceOutcome,
  OutcomeStateName,
  UserExperimentInstance,
  UserExperimentWrapper,
} from '#programs/base';

const outcomeOf = (outcomeState: OutcomeStateName): AdherenceOutcome => ({ outcomeState });

interface Program extends Partial<UserExperimentInstance> {
  /** The first midnight of the program, in Berlin. */
  start: string;
  /** The state of each day. */
  states: readonly OutcomeStateName[];
  isAdhered?: boolean;
}

/** Creates a program with one segment. */
export function createWrapper({
  start,
  states,
  isAdhered = false,
  ...instance
}: Program): UserExperimentWrapper {
  // The zone is fixed, so the days don't depend on where the tests run.
  const first = DateTime.fromISO(start, { zone: 'Europe/Berlin' });
  // Adds calendar days, not spans of 24 hours, so each day begins at midnight even when the clocks
  // change. One state from 2025-06-05 ends at 2025-06-06T00:00 in Berlin, which is 22:00 UTC on
  // the 5th.
  const timeOf = (days: number) => first.plus({ days });
  const isoOf = (days: number) => timeOf(days).toUTC().toISO() ?? '';
  const stretch = { startTime: isoOf(0), endTime: isoOf(states.length) };
  // Fields given by the caller are spread last and replace these defaults.
  return {
    userExperimentInstance: {
      experimentInstanceId: 'instance',
      experimentInstanceVersion: 1,
      experimentId: 'program',
      experimentVersion: '1',
      status: 'ACTIVE',
      startTime: first.toMillis(),
      expectedEndTime: timeOf(states.length).toMillis(),
      createdTime: first.toMillis(),
      userTimeZone: 'Europe/Berlin',
      ...instance,
    },
    adherence: {
      segments: [
        {
          segmentId: 'segment',
          ...stretch,
          outcome: outcomeOf('NO_DATA'),
          days: states.map((state, day) => ({
            dayId: `day-${day + 1}`,
            startTime: isoOf(day),
            endTime: isoOf(day + 1),
            outcome: outcomeOf(state),
          })),
        },
      ],
      rate: { isAdhered, value: 0 },
    },
  };
}
