import * as v from 'valibot';

import { defineMutation, defineQuery, SessionSubtype } from '#platform/health-data';

const Scalar = v.object({ amount: v.number(), unit: v.literal('Scalar') });
const ScalarVector = v.object({ vector: v.array(v.number()), unit: v.literal('Scalar') });

/** The input of an upload. Only these fields leave the phone: all others are dropped. */
const PutVbmSessionInput = v.object({
  session: v.object({
    id: v.string(),
    startTime: v.string(),
    endTime: v.string(),
    /** The day of the conversation, such as "2024-03-10". */
    dayString: v.string(),
    /** The offset in hours. */
    localTimeOffset: v.number(),
    sessionSubtype: v.enum(SessionSubtype),
    dataSource: v.object({
      type: v.string(),
      identifier: v.string(),
      deviceMetadata: v.object({ model: v.string() }),
      softwareMetadata: v.object({
        version: v.string(),
        platform: v.string(),
        platformVersion: v.string(),
      }),
    }),
  }),
  summary: v.object({
    activation: Scalar,
    valence: Scalar,
    positivity: Scalar,
    energy: Scalar,
    activationConfidence: Scalar,
    valenceConfidence: Scalar,
    amountOfSpeech: Scalar,
    sessionConfidence: Scalar,
    numberOfUtterances: Scalar,
    clusterVector: ScalarVector,
    descriptorVector: ScalarVector,
    vbm2DBin: ScalarVector,
    vbm2DBinDist: ScalarVector,
    descriptorOrder: ScalarVector,
    utterances: v.array(
      v.object({
        id: v.string(),
        startTime: v.string(),
        durationMillis: v.number(),
        positivity: v.number(),
        energy: v.number(),
        descriptorVector: v.array(v.number()),
        confidence: v.number(),
        peBin: v.number(),
        activationNotability: v.number(),
        valenceNotability: v.number(),
        notabilityVersion: v.string(),
      }),
    ),
  }),
});
export type PutVbmSessionInput = v.InferOutput<typeof PutVbmSessionInput>;

const SessionVersion = v.object({ id: v.string(), version: v.string() });
export type SessionVersion = v.InferOutput<typeof SessionVersion>;

export const PutVbmSessionMutation = defineMutation({
  document: /* GraphQL */ `
    mutation PutVbmSessionMutationResult($input: PutVbmSessionInput!) {
      putVbmSession(input: $input) {
        sessionOutput {
          id
          version
        }
      }
    }
  `,
  variables: v.object({ input: PutVbmSessionInput }),
  answer: v.object({ putVbmSession: v.object({ sessionOutput: SessionVersion }) }),
});

export const DeleteVbmSessionMutation = defineMutation({
  document: /* GraphQL */ `
    mutation DeleteVbmSessionMutationResult($input: DeleteVbmSessionInput!) {
      deleteVbmSession(input: $input) {
        id
        version
      }
    }
  `,
  variables: v.object({ input: SessionVersion }),
  answer: v.object({ deleteVbmSession: v.unknown() }),
});

export const GetVbmSessionHistory = defineQuery({
  document: /* GraphQL */ `
    query VbmSessionHistoryQueryResult {
      vbmSessionHistory {
        hasVbmSessions
        latestVbmSessionStartDateTime
      }
    }
  `,
  answer: v.object({
    vbmSessionHistory: v.object({
      hasVbmSessions: v.boolean(),
      latestVbmSessionStartDateTime: v.fallback(v.nullable(v.string()), null),
    }),
  }),
});

/** The fields of an utterance without its words. */
const UTTERANCE_FIGURES = /* GraphQL */ `
  id
  startTime
  durationMillis
  positivity
  energy
  peBin
  activationNotability
  valenceNotability
`;

/**
 * The fields of a session. Words come as texts, or as weights for the words that the phone knows.
 */
const sessionFields = (wordsOfSession: string, wordsOfUtterance: string) => /* GraphQL */ `
  id
  version
  startTime
  endTime
  sessionSubtype
  sessionSummary {
    ... on VbmSessionSummary {
      positivity { amount }
      energy { amount }
      numberOfUtterances { amount }
      vbm2DBin { vector }
      vbm2DBinDist { vector }
      ${wordsOfSession}
      utterances { ${UTTERANCE_FIGURES} ${wordsOfUtterance} }
    }
  }
`;

const EXTREME = '{ sessionId value time }';

// The answers' schemas. Sessions are read one by one, so that a broken one doesn't hide the others.

export const GetVbmDailySummary = defineQuery({
  document: /* GraphQL */ `
    query VbmDailySummaryQueryResult($input: VbmDailySummaryInput!) {
      vbmDailySummary(input: $input) {
        sessions { ${sessionFields('descriptors', 'descriptors')} }
        dailyAggregation {
          descriptors
          mostPositive ${EXTREME}
          mostNegative ${EXTREME}
          highestEnergy ${EXTREME}
          lowestEnergy ${EXTREME}
          binMapping
          totalSessionsDurationMillis
          positivitySummary { average { amount } }
          energySummary { average { amount } }
          notableMoments {
            sessionId
            baseDescriptor
            notableDescriptors
            startTime
            endTime
            durationMillis
            utterances { ${UTTERANCE_FIGURES} descriptors }
            notableUtteranceIndices
            segmentPEBin
          }
        }
      }
    }
  `,
  variables: v.object({ input: v.object({ timeString: v.string() }) }),
  answer: v.object({
    vbmDailySummary: v.object({
      sessions: v.fallback(v.array(v.unknown()), []),
      /** The day's figures. Null for a day without sessions. */
      dailyAggregation: v.unknown(),
    }),
  }),
});

export const VbmSessionQuery = defineQuery({
  document: /* GraphQL */ `
    query VbmSessionQueryResult($id: ID!) {
      session(id: $id) {
        ${sessionFields('descriptorVector { vector }', 'descriptorVector')}
      }
    }
  `,
  variables: v.object({ id: v.string() }),
  answer: v.object({ session: v.unknown() }),
});
