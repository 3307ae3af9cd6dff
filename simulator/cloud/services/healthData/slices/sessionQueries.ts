/*
 * Answers queries for a single session, for those of a calendar period and for those between two
 * times. The list queries gather sessions day by day in ascending order, describe them for GraphQL
 * and reverse them, so that the latest comes first. A single id is looked up among the ordinary
 * sessions and then among the tone sessions.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { unpromised } from '#simulator/promises';

import { describeSession } from '../describeSession';
import { daysOf, PeriodInput } from '../periods';
import { findSession, sessionsOf, sessionsOn } from '../sessionStore';
import { InvalidInputError, resolver, type Slice } from '../Slice';
import { findToneSession } from '../tone/toneStore';
import { describeToneSession } from './toneSessions';

/**
 * Ends up as a luxon DateTime, which the day arithmetic below needs.
 */
const Instant = v.pipe(
  v.string(),
  v.isoTimestamp(),
  v.transform((time) => DateTime.fromISO(time)),
);

/**
 * Serves both workouts and sessionsByRelativePeriod, whose inputs have the same two fields.
 */
const ofPeriod = resolver(v.object({ input: PeriodInput }), ({ input }, { personId }) => ({
  edges: daysOf(input)
    .flatMap((day) => sessionsOn(personId, day))
    .map((session) => describeSession(personId, session))
    .toReversed(),
}));

/**
 * The sessions of some days. Workouts before the camera are never part of a history, so they are
 * found without computing it.
 */
function sessionsOfDays(personId: string, first: DateTime, last: DateTime, creationType?: string) {
  // Returns sessions of whatever time and type the store holds, so the caller still has to filter
  // by both.
  if (creationType === 'WorkoutsAI') return sessionsOf(personId);
  // Counts calendar days, with both ends included. From 22:00 on the 24th to 01:00 on the 25th,
  // the span from start of day to end of day is just under 2 days and is rounded up to 2, though
  // only 3 hours lie between. If last falls on an earlier day than first, the count is 0 and the
  // result is empty.
  const count = Math.ceil(last.endOf('day').diff(first.startOf('day'), 'days').days);
  return Array.from({ length: Math.max(0, count) }, (_, index) =>
    sessionsOn(personId, first.plus({ days: index })),
  ).flat();
}

const ofTimes = resolver(
  v.object({ after: Instant, before: Instant, creationType: v.optional(v.string()) }),
  ({ after, before, creationType }, { personId }) => ({
    edges: sessionsOfDays(personId, after, before, creationType)
      .filter((session) => {
        // Whole days were gathered, so sessions outside the exact times are still among them.
        // Comparing milliseconds makes the offset in which a time was written irrelevant.
        const start = Date.parse(session.startTime);
        const isMeant = creationType === undefined || session.creationType === creationType;
        // The start is included and the end is not, so a session that starts exactly where two
        // adjoining ranges meet is in the later one only.
        return isMeant && start >= after.toMillis() && start < before.toMillis();
      })
      .map((session) => describeSession(personId, session))
      .toReversed(),
  }),
);

export const sessionQueries: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      "Null for one that isn't there, or an error."
      session(id: ID!): Session
      workouts(input: PeriodInput! @invented): SessionsPage
      "Those that start from one time up to another, in ISO 8601. Of any creation type, unless given."
      workoutsBetween(after: String!, before: String!, creationType: CreationType): SessionsPage
        @invented # workoutsBetween
      sessionsByRelativePeriod(input: SessionsByRelativePeriodQueryInput!): SessionsPage
    }

    input SessionsByRelativePeriodQueryInput {
      timeString: String! @invented
      period: Period! @invented
    }

    "Those that start in the period, the latest first."
    type SessionsPage {
      edges: [Session]
    }

    extend type ActivitySessionSummary {
      checkInWorkout: CheckInWorkoutFeature @invented @unpromised
    }
    union CheckInWorkoutFeature = CheckInWorkout | GenericGatedFeature | GenericOmittedFeature

    type CheckInWorkout {
      current: RepetitionSummary!
      earlier: [RepetitionSummary!]!
    }
    type RepetitionSummary {
      displayDateString: String!
      aggregatedResults: RepetitionResults!
      exerciseResults: [ExerciseResults!]!
    }
    type ExerciseResults {
      exercise: String!
      aggregatedResults: RepetitionResults!
    }
    type RepetitionResults {
      totalReps: Int!
      goodFormReps: Int!
      weekOverWeekTrend: String
    }
  `,
  resolvers: {
    session: resolver(v.object({ id: v.string() }), ({ id }, { personId }) => {
      const session = findSession(personId, id);
      if (session) return describeSession(personId, session);
      const conversation = findToneSession(personId, id);
      if (conversation) return describeToneSession(conversation);
      // An unknown id can be answered in two ways, and this setting chooses the error instead of
      // null.
      if (unpromised.get() === 'unknown')
        throw new InvalidInputError(`There is no session "${id}".`);
      return null;
    }),
    workouts: ofPeriod,
    workoutsBetween: ofTimes,
    sessionsByRelativePeriod: ofPeriod,
  },
};
