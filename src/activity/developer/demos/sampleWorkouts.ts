/*
 * Makes up workouts from a few regular habits, for pages that need a full history. Each habit
 * yields a session on every day that fits its rhythm. The sessions pass through the same schema
 * and extraction as stored ones, so the result has the shape that screens expect.
 */
import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { extractActivitySummaryWorkouts } from '#activity/data';
import { StoredSessionSchema } from '#biometrics/requests';
import { CreationType, SessionSubtype } from '#platform/health-data';
import type { TimeWindow } from '#platform/relative-time';
import { range } from '#platform/utilities';

/**
 * A habit falls on the days whose distance from the period's start is a multiple of `everyDays`.
 */
interface Habit {
  subtype: SessionSubtype;
  everyDays: number;
  hour: number;
  minutes: number;
  /** The points for each minute. Without them, the workouts have no score. */
  pointsPerMinute?: number;
}

const HABITS: readonly Habit[] = [
  { subtype: SessionSubtype.Walking, everyDays: 4, hour: 12, minutes: 30, pointsPerMinute: 0.5 },
  { subtype: SessionSubtype.Running, everyDays: 7, hour: 7, minutes: 40, pointsPerMinute: 1.6 },
  { subtype: SessionSubtype.Yoga, everyDays: 14, hour: 19, minutes: 50, pointsPerMinute: 0.4 },
  { subtype: SessionSubtype.Swimming, everyDays: 30, hour: 17, minutes: 35, pointsPerMinute: 1.4 },
  { subtype: SessionSubtype.Other, everyDays: 365, hour: 15, minutes: 20 },
];

function createSession(habit: Habit, day: DateTime) {
  const { subtype, hour, pointsPerMinute } = habit;
  const start = day.set({ hour });
  // Adds 0 to 14 minutes by the day of the year, so lengths vary but stay the same at each run. A
  // run on day 20 lasts 40 + 5 = 45 minutes and scores 45 × 1.6 = 72 points.
  const minutes = habit.minutes + (day.ordinal % 15);

  // The schema sets missing fields to null.
  return v.parse(StoredSessionSchema, {
    id: `sample/${subtype}/${day.toISODate()}`,
    version: '1',
    startTime: start.toISO(),
    endTime: start.plus({ minutes }).toISO(),
    sessionSubtype: subtype,
    creationType: CreationType.Manual,
    sessionSummary: {
      __typename: 'ActivitySessionSummary',
      sessionScore: pointsPerMinute && { amount: minutes * pointsPerMinute },
    },
  });
}

/** Creates workouts for a period. The latest comes first, as in the service's answers. */
export function createSampleWorkouts({ startTime }: TimeWindow) {
  // Day 0 has a workout of every habit, as 0 is a multiple of any number. Day 28 has walking,
  // running and yoga, but no swimming.
  const edges = range(0, 365).flatMap((days) =>
    HABITS.filter(({ everyDays }) => days % everyDays === 0).map((habit) =>
      createSession(habit, startTime.plus({ days })),
    ),
  );
  return extractActivitySummaryWorkouts(edges.reverse());
}
