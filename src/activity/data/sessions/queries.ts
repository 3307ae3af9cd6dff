/*
 * Defines two GraphQL queries, each with a schema for its variables and one for its answer. One
 * loads a single workout together with the person's profile, and the other lists the sessions of a
 * period and is sent by the function at the end. A selection and its `answer` describe the same
 * fields, so they have to be changed together.
 */
import * as v from 'valibot';

import {
  detailsSelection,
  movementFragments,
  movementsSelection,
  selectSession,
  StoredSessionSchema,
} from '#biometrics/requests';
import { defineQuery, meshLineClient, orNull } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import { CheckInAnswer, checkInSelection } from './checkInWorkout';

/**
 * The summary is read a second time as `checkIn`, which lets the check-in have its own schema
 * beside the shared StoredSessionSchema. A null session is a valid answer, so an unknown id isn't
 * a failure.
 */
export const ActivityWorkoutQuery = defineQuery({
  document: /* GraphQL */ `
    query ActivityWorkoutQuery($sessionId: ID!) {
      session(id: $sessionId) {
        ${selectSession(`${movementsSelection} ${detailsSelection}`)}
        localTimeOffset
        checkIn: sessionSummary {
          ... on ActivitySessionSummary {
            __typename
            ${checkInSelection}
          }
        }
      }
      profile: userProfile {
        sex
        birthYear
        birthMonth
        birthDay
      }
    }
    ${movementFragments}
  `,
  variables: v.object({ sessionId: v.string() }),
  answer: v.object({
    session: v.nullable(
      v.object({
        ...StoredSessionSchema.entries,
        localTimeOffset: orNull(v.number()),
        checkIn: orNull(v.object({ checkInWorkout: CheckInAnswer })),
      }),
    ),
    profile: orNull(
      v.object({
        sex: orNull(v.picklist(['Male', 'Female'])),
        ...v.entriesFromList(['birthYear', 'birthMonth', 'birthDay'], orNull(v.number())),
      }),
    ),
  }),
});

/**
 * The text has to fit the period, such as "2025-W23" with "Week". The schema checks just that it's
 * a string.
 */
const PeriodInput = v.object({
  timeString: v.string(),
  period: v.picklist(['Day', 'Week', 'Month']),
});

/**
 * `creationType` and `sessionSummary` are taken out of the shared schema because this query
 * doesn't select them.
 */
const SessionsByRelativePeriod = defineQuery({
  document: /* GraphQL */ `
    query SessionsByRelativePeriod($input: SessionsByRelativePeriodQueryInput!) {
      sessionsByRelativePeriod(input: $input) {
        edges {
          __typename
          id
          type
          sessionSubtype
          startTime
          endTime
          localTimeOffset
          dayString
          version
        }
      }
    }
  `,
  variables: v.object({ input: PeriodInput }),
  answer: v.object({
    sessionsByRelativePeriod: orNull(
      v.object({
        edges: readableItemsOf(
          'workouts',
          v.object({
            ...v.omit(StoredSessionSchema, ['creationType', 'sessionSummary']).entries,
            __typename: v.string(),
            type: v.string(),
            localTimeOffset: v.number(),
            dayString: v.string(),
          }),
        ),
      }),
    ),
  }),
});

/** Asks the service for a period's sessions, without their summaries. */
export function requestWorkoutSessionsByRelativePeriod(input: v.InferInput<typeof PeriodInput>) {
  // Goes past cached answers, so that a list requested right after a deletion no longer has the
  // deleted session.
  return meshLineClient.query({
    query: SessionsByRelativePeriod,
    variables: { input },
    fetchPolicy: 'network-only',
    errorPolicy: 'ignore',
  });
}
