import * as v from 'valibot';

import { describeSession } from '../describeSession';
import { daysOf, PeriodInput } from '../periods';
import { findSession, sessionsOn } from '../sessionStore';
import { resolver, type Slice } from '../Slice';
import { findToneSession } from '../tone/toneStore';
import { describeToneSession } from './toneSessions';

const ofPeriod = resolver(v.object({ input: PeriodInput }), ({ input }, { personId }) => ({
  edges: daysOf(input)
    .flatMap((day) => sessionsOn(personId, day))
    .map((session) => describeSession(personId, session))
    .toReversed(),
}));

export const sessionQueries: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      "Null for one that isn't there."
      session(id: ID!): Session
      workouts(input: PeriodInput!): SessionsPage
      sessionsByRelativePeriod(input: SessionsByRelativePeriodQueryInput!): SessionsPage
    }

    input SessionsByRelativePeriodQueryInput {
      timeString: String!
      period: Period!
    }

    "Those that start in the period, the latest first."
    type SessionsPage {
      edges: [Session]
    }

    extend type ActivitySessionSummary {
      checkInWorkout: CheckInWorkoutFeature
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
      return conversation && describeToneSession(conversation);
    }),
    workouts: ofPeriod,
    sessionsByRelativePeriod: ofPeriod,
  },
};
