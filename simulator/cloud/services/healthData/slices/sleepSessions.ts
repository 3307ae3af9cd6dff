/*
 * Presents the nights of a person's recent days as sessions of type Sleep. The resolver walks back
 * from today, collects the nights, orders and limits them, and only then describes those that
 * remain. Each description carries its own functions for nested records, so these are worked out
 * from the night's times when a query asks for them.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { Night } from '#simulator/people';

import { recordsOf } from '../recordStore';
import { nightOn } from '../sleep/nights';
import { resolver, type Slice } from '../Slice';

/** Longer than any person's history. */
const DAYS_BACK = 100;
const ARCHITECTURE = 'SleepSessionArchitecture';
const STAGE_NAMES = { awake: 'Awake', light: 'Light', deep: 'Deep', rem: 'Rem' };

const SessionsInput = v.object({
  type: v.literal('Sleep'),
  limit: v.nullish(v.pipe(v.number(), v.minValue(1))),
  order: v.nullish(v.string()),
});

function describeNight(personId: string, { start, end, stages }: Night) {
  // Named after the local date on which the night ended, such as night/person-maya/2026-12-25. The
  // id therefore stays the same from one query to the next.
  const id = `night/${personId}/${DateTime.fromMillis(end).toISODate()}`;
  const times = { startTime: new Date(start).toISOString(), endTime: new Date(end).toISOString() };
  // Has the same times as the night itself. The stages keep their order and repetitions, but not
  // their own times.
  const architecture = {
    __typename: 'SleepArchitecture',
    id: `${id}/architecture`,
    type: ARCHITECTURE,
    ...times,
    sleepStages: stages.map(({ stage }) => STAGE_NAMES[stage]),
  };

  return {
    id,
    version: '1',
    type: 'Sleep',
    ...times,
    // A function, as the field takes an argument: the type of record wanted. Both bounds are
    // included, so a record that starts at the very moment the night ends still counts.
    records: ({ input }: { input: { type: string } }) => ({
      edges: recordsOf(personId, input.type).filter(
        ({ startTime }) => Date.parse(startTime) >= start && Date.parse(startTime) <= end,
      ),
    }),
    // The architecture is the one type worked out here; a request for other types alone gets an
    // empty list, not an error.
    sessionRecords: ({ input }: { input: { types: string[] } }) =>
      input.types.includes(ARCHITECTURE) ? [architecture] : [],
  };
}

/** The nights that the service knows, as sessions with only their times and records. */
export const sleepSessions: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      sessions(input: SessionsInput!): SessionsPage
    }

    input SessionsInput @invented {
      type: SessionType!
      limit: Int
      "By start time. Ascending, unless given."
      order: SortOrder
    }

    input SessionRecordsInput @invented {
      types: [RecordType!]!
    }

    extend type Session {
      "Those of the person that start during it."
      records(input: RecordsInput!): RecordsPage @invented
      "What the service has worked out about it."
      sessionRecords(input: SessionRecordsInput!): [Record!]
    }

    type SleepArchitecture implements Record {
      id: ID!
      type: RecordType!
      startTime: String!
      endTime: String!
      sleepStages: [String!]!
    }
  `,
  resolvers: {
    sessions: resolver(v.object({ input: SessionsInput }), ({ input }, { personId }) => {
      // Index 0 is today and index 99 is 99 days ago, so the list begins with the latest night.
      // Days without a night give an empty array, which flatMap drops.
      const nights = Array.from({ length: DAYS_BACK }, (_, days) =>
        DateTime.now().minus({ days }),
      ).flatMap((day) => nightOn(personId, day.startOf('day'))?.night ?? []);
      // The list is latest first already, so it is the ascending default that needs turning round.
      if (input.order !== 'Descending') nights.reverse();

      // After ordering, so a limit of 1 gives the oldest night within reach when ascending and the
      // latest when descending.
      const found = nights.slice(0, input.limit ?? undefined);
      return { edges: found.map((night) => describeNight(personId, night)) };
    }),
  },
};
