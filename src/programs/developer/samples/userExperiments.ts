/*
 * Builds a running program whose adherence is laid out in weekly segments of daily outcomes. The
 * general function derives the dates from a start time and the outcomes given; the ready-made
 * sample calls it with a start nine days before today. Today is then day 9, the third day of the
 * second week, and has no data yet.
 */
import { DateTime } from 'luxon';

import { ONE_DAY_MS, range } from '#platform/utilities';
import type { OutcomeStateName, UserExperimentWrapper } from '#programs/base';

const ZONE = 'America/Los_Angeles';
const DAYS_IN_WEEK = 7;

interface SampleWeeks {
  startTimeMillis: number;
  lengthWeeks: number;
  /** The outcome of each day, week by week. */
  outcomes: readonly (readonly OutcomeStateName[])[];
}

/** Creates a running program with a segment for each week. */
export function getTestUserExperimentWrapperForWeeks({
  startTimeMillis,
  lengthWeeks,
  outcomes,
}: SampleWeeks): UserExperimentWrapper {
  // Adds calendar days in the fixed zone, so a change of daylight saving time doesn't move a date.
  // Day 0 is the start date.
  const dateOf = (day: number) =>
    DateTime.fromMillis(startTimeMillis, { zone: ZONE }).plus({ days: day }).toFormat('yyyy-MM-dd');

  // The experiment's id and version equal the contentId and revisionId that
  // getTestProgramComponent gives by default, so keep them in step.
  return {
    userExperimentInstance: {
      experimentInstanceId: '12321345',
      experimentInstanceVersion: 1,
      experimentId: '1',
      experimentVersion: 'version',
      status: 'ACTIVE',
      startTime: startTimeMillis,
      expectedEndTime: startTimeMillis + lengthWeeks * DAYS_IN_WEEK * ONE_DAY_MS,
      createdTime: 1557556139140,
      userTimeZone: ZONE,
    },
    adherence: {
      segments: outcomes.map((states, week) => {
        // Days are numbered through the whole program: week 1 starts at day 7, so its third day is
        // day9. End dates are those of the following day.
        const firstDay = week * DAYS_IN_WEEK;
        return {
          segmentId: String(week),
          startTime: dateOf(firstDay),
          endTime: dateOf(firstDay + states.length),
          outcome: { expectedValue: 1, actualValue: 2, outcomeState: 'NO_DATA' },
          days: states.map((outcomeState, index) => ({
            dayId: `day${firstDay + index}`,
            startTime: dateOf(firstDay + index),
            endTime: dateOf(firstDay + index + 1),
            outcome: { actualValue: 0, expectedValue: 1, outcomeState },
          })),
        };
      }),
      rate: { isAdhered: false, value: 0.5 },
    },
  };
}

/** Creates a program in the second of its two weeks. */
export const getTestUserExperimentWrapper = (): UserExperimentWrapper =>
  getTestUserExperimentWrapperForWeeks({
    startTimeMillis: DateTime.now().setZone(ZONE).startOf('day').minus({ days: 9 }).toMillis(),
    lengthWeeks: 2,
    outcomes: [
      range(0, DAYS_IN_WEEK).map((day) => (day % 3 === 2 ? 'NOT_ADHERED' : 'ADHERED')),
      range(0, DAYS_IN_WEEK).map((day) => (day < 2 ? 'ADHERED' : 'NO_DATA')),
    ],
  });
