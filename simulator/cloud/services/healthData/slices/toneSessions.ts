/*
 * Offers the stored conversations over GraphQL: storing and deleting one, the latest start, and
 * the summary of a day. Input is described twice, by the schema text and by valibot schemas, and
 * both take the names of amounts and vectors from the store's lists. The resolvers hold the rules
 * that the store doesn't check, such as refusing known ids and outdated versions. Reading goes
 * through `toneSessionsOf`, whose order by start the answers rely on, and the figures of a day
 * come from `describeToneDay`.
 */
import * as v from 'valibot';

import { InvalidInputError, requireVersion, resolver, type Slice } from '../Slice';
import { describeToneDay, describeUtterance } from '../tone/describeToneDay';
import { wordsOf } from '../tone/descriptors';
import {
  AMOUNTS,
  deleteToneSession,
  findToneSession,
  NewToneSession,
  putToneSession,
  toneSessionsOf,
  VECTORS,
  type StoredToneSession,
} from '../tone/toneStore';

/** Errors that callers recognize by their code. */
class NamedError extends Error {
  /**
   * Callers find the code under `extensions.code` of the error in the response, so this shape is
   * part of the API.
   */
  readonly extensions: { code: string };

  constructor(code: 'DuplicateEntryError' | 'EntryNotFoundError', message: string) {
    super(`${code}: ${message}`);
    this.extensions = { code };
  }
}

/** A stored conversation as the schema's `Session`. */
export function describeToneSession({ session, summary, version }: StoredToneSession) {
  // Everything but a "VbmManual" session counts as created automatically. `__typename` tells which
  // member of the `SessionSummary` union this is. The entries after `...summary` have to stay
  // after it, because `utterances` replaces the stored list with one that has words.
  return {
    ...session,
    version,
    type: 'Vbm',
    creationType: session.sessionSubtype === 'VbmManual' ? 'Manual' : 'Automatic',
    sessionSummary: {
      __typename: 'VbmSessionSummary',
      ...summary,
      // A function, so the words are worked out when the field is asked for and not for each
      // session that is listed. The same holds for the utterances.
      descriptors: () => wordsOf(summary.descriptorVector.vector),
      utterances: () => summary.utterances.map(describeUtterance),
    },
  };
}

/**
 * Checks what the schema can't express, then stores. As known ids are refused, the version in the
 * answer is "1".
 */
function store(personId: string, input: NewToneSession) {
  const { id, startTime, endTime } = input.session;
  // Compares instants and not strings, since timestamps may have different offsets: 10:00+02:00 is
  // earlier than 09:00Z, though it sorts after it as text. Equal times are accepted.
  if (Date.parse(endTime) < Date.parse(startTime)) {
    throw new InvalidInputError('A session cannot end before it starts.');
  }
  // This check has to come before storing: `putToneSession` would take a known id as a change,
  // replace the session and raise its version.
  if (findToneSession(personId, id)) {
    throw new NamedError('DuplicateEntryError', `There is a session "${id}" already.`);
  }
  return { sessionOutput: { id, version: putToneSession(personId, input).version } };
}

/**
 * The same form as a session's `dayString`, which lets the day be found by comparing strings.
 */
const DayInput = v.object({ timeString: v.pipe(v.string(), v.isoDate()) });
const DeleteInput = v.object({ id: v.string(), version: v.string() });

/**
 * Writes one schema line per name: `valence` with "QuantityInput!" becomes "valence:
 * QuantityInput!". A name added to the store's lists thus reaches the input type by itself, but
 * the output type `VbmSessionSummary` spells out its fields and needs the new one by hand.
 */
const fieldsOf = (names: readonly string[], type: string) =>
  names.map((name) => `${name}: ${type}`).join('\n');

/**
 * Shared by the input and the output type, which works as long as the fields are scalars or lists
 * of them. A new field also needs an entry in the store's `Utterance` schema, because `v.object`
 * leaves unknown keys out of its result.
 */
const UTTERANCE = `
  id: ID!
  startTime: String!
  durationMillis: Float!
  "From 0 to 100, as is the energy."
  positivity: Float!
  energy: Float!
  "A weight for each word of the phone's descriptor order."
  descriptorVector: [Float!]!
  confidence: Float!
  peBin: Int!
  activationNotability: Float!
  valenceNotability: Float!
  notabilityVersion: String!
`;

/** How somebody sounded in their conversations. */
export const toneSessions: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      vbmSessionHistory: VbmSessionHistory!
      vbmDailySummary(input: VbmDailySummaryInput!): VbmDailySummary! @invented
    }

    extend type Mutation {
      "A known id is refused with the code DuplicateEntryError."
      putVbmSession(input: PutVbmSessionInput!): PutVbmSessionResult!
      "One that isn't there is refused with the code EntryNotFoundError."
      deleteVbmSession(input: DeleteVbmSessionInput!): VbmSessionVersion!
    }

    input PutVbmSessionInput {
      session: VbmSessionInput! @invented
      summary: VbmSessionSummaryInput! @invented
    }
    input VbmSessionInput {
      id: ID!
      startTime: String!
      endTime: String!
      "The day to which the session belongs, such as 2026-12-25."
      dayString: String!
      "In hours."
      localTimeOffset: Float!
      sessionSubtype: SessionSubtype!
      dataSource: DataSourceInput!
    }
    extend input DeviceMetadataInput {
      model: String
    }
    input VbmSessionSummaryInput {
      ${fieldsOf(AMOUNTS, 'QuantityInput!')}
      ${fieldsOf(VECTORS, 'VbmVectorInput!')}
      utterances: [VbmUtteranceInput!]! @invented
    }
    input VbmVectorInput {
      vector: [Float!]!
      unit: Unit!
    }
    input VbmUtteranceInput { ${UTTERANCE} }
    type PutVbmSessionResult {
      sessionOutput: VbmSessionVersion!
    }

    input DeleteVbmSessionInput {
      id: ID!
      version: String!
    }
    type VbmSessionVersion {
      id: ID!
      version: String!
    }

    type VbmSessionHistory {
      hasVbmSessions: Boolean!
      latestVbmSessionStartDateTime: String
    }

    extend union SessionSummary = VbmSessionSummary

    type VbmSessionSummary @invented {
      activation: Quantity @invented
      valence: Quantity @invented
      positivity: Quantity @invented
      energy: Quantity @invented
      activationConfidence: Quantity @invented
      valenceConfidence: Quantity @invented
      amountOfSpeech: Quantity @invented
      sessionConfidence: Quantity @invented
      numberOfUtterances: Quantity @invented
      clusterVector: VbmVector @invented
      descriptorVector: VbmVector @invented
      vbm2DBin: VbmVector @invented
      vbm2DBinDist: VbmVector @invented
      descriptorOrder: VbmVector @invented
      "At most three, the fittest first. An utterance has its own."
      descriptors: [String!]! @invented
      utterances: [VbmUtterance] @invented
    }
    type VbmVector {
      vector: [Float]!
      unit: Unit!
    }
    type VbmUtterance {
      ${UTTERANCE}
      descriptors: [String!]!
    }

    input VbmDailySummaryInput {
      "Such as 2026-12-25."
      timeString: String!
    }
    type VbmDailySummary {
      "The earliest first."
      sessions: [Session]!
      "Null for a day without sessions."
      dailyAggregation: VbmDailyAggregation
    }
    type VbmDailyAggregation {
      descriptors: [String!]!
      mostPositive: VbmExtreme @unpromised
      mostNegative: VbmExtreme @unpromised
      highestEnergy: VbmExtreme @unpromised
      lowestEnergy: VbmExtreme @unpromised
      "The sessions' distributions, added up."
      binMapping: [Float]!
      notableMoments: [VbmNotableMoment]!
      "Of speech."
      totalSessionsDurationMillis: Float!
      positivitySummary: VbmStatistics
      energySummary: VbmStatistics
    }
    type VbmExtreme {
      sessionId: ID!
      value: Float!
      time: String!
    }
    type VbmStatistics {
      average: Quantity
    }
    type VbmNotableMoment {
      sessionId: ID!
      telvoSessionVersion: String!
      baseDescriptor: String!
      notableDescriptors: [String!]!
      startTime: String!
      endTime: String!
      durationMillis: Float!
      "The one that stands out, with those around it."
      utterances: [VbmUtterance]!
      notableUtteranceIndices: [Int!]!
      segmentCount: Int!
      sessionPEBin: Int!
      segmentPEBin: Int!
    }
  `,
  resolvers: {
    // The sessions are sorted by start, so the last one is the latest. Without any, `latest` is
    // undefined, which makes the flag false and leaves the time empty.
    vbmSessionHistory(_, { personId }) {
      const latest = toneSessionsOf(personId).at(-1)?.session.startTime;
      return {
        hasVbmSessions: latest !== undefined,
        latestVbmSessionStartDateTime: latest,
      };
    },

    vbmDailySummary: resolver(v.object({ input: DayInput }), ({ input }, { personId }) => {
      // The day is the one that the sender named, not the date of the UTC start. A session that
      // starts at 22:30Z with an offset of 2 hours can belong to the next day. Filtering keeps the
      // earliest first, as the schema promises.
      const sessions = toneSessionsOf(personId).filter(
        ({ session }) => session.dayString === input.timeString,
      );
      return {
        sessions: sessions.map(describeToneSession),
        dailyAggregation: describeToneDay(sessions),
      };
    }),

    putVbmSession: resolver(v.object({ input: NewToneSession }), ({ input }, { personId }) =>
      store(personId, input),
    ),

    deleteVbmSession: resolver(v.object({ input: DeleteInput }), ({ input }, { personId }) => {
      // The order matters: look up, compare versions, then delete. A missing session gets its own
      // code, and there would be no version to compare with.
      const stored = findToneSession(personId, input.id);
      if (!stored) {
        throw new NamedError('EntryNotFoundError', `There is no session "${input.id}".`);
      }
      // Throws when the caller's version isn't the stored one, so a session that has changed since
      // the caller read it stays.
      requireVersion(stored, input.version);
      deleteToneSession(personId, input.id);
      // The input has just the id and version that `VbmSessionVersion` asks for, and the version
      // is the one that was deleted.
      return input;
    }),
  },
};
