/*
 * Asks the health service for up to 50 of the latest sessions or records of one type. Each query
 * joins its GraphQL text to valibot schemas for the variables and the answer, and the exported
 * types are inferred from the schema of one entry. Text and schema therefore have to change
 * together. The request functions hand back the bare list, or undefined if the answer has none,
 * and leave a rejected query to their caller.
 */
import * as v from 'valibot';

import {
  defineQuery,
  edgesOf,
  meshLineClient,
  orNull,
  RecordType,
  type SessionType,
  SortOrder,
  type FetchPolicy,
} from '#platform/health-data';

const LATEST = { limit: 50, order: SortOrder.Descending };
/**
 * Lets every key through. A plain `v.object` would strip `limit`, `order` and `type` from its
 * output.
 */
const Input = v.looseObject({});

// Unknown fields are kept, so that the session's JSON shows everything.
const Session = v.looseObject({
  ...v.entriesFromList(['id', 'version', 'type', 'startTime', 'endTime'], orNull(v.string())),
  sessionRecords: edgesOf(
    'records of a session',
    v.looseObject({
      __typename: v.string(),
      type: v.string(),
      sleepStages: v.nullish(v.array(v.string()), []),
    }),
  ),
});

/**
 * `Session` doesn't name the `records` that are asked for here. They get through because its
 * schema is loose, and so they turn up in the JSON alone.
 */
const QueryLatestSessions = defineQuery({
  document: /* GraphQL */ `
    query QueryLatestSessions(
      $input: SessionsInput!
      $recordsInput: RecordsInput!
      $sessionRecordsInput: SessionRecordsInput!
    ) {
      sessions(input: $input) {
        edges {
          id
          version
          type
          startTime
          endTime
          records(input: $recordsInput) {
            edges {
              ... on SleepEvent {
                startTime
                newState
                previousState
              }
            }
          }
          sessionRecords(input: $sessionRecordsInput) {
            id
            type
            ... on SleepArchitecture {
              sleepStages
            }
          }
        }
      }
    }
  `,
  variables: v.object({ input: Input, recordsInput: Input, sessionRecordsInput: Input }),
  answer: v.object({ sessions: v.nullable(v.object({ edges: edgesOf('sessions', Session) })) }),
});

/** The record's type name decides which of the optional fields it has. */
const HealthRecord = v.object({
  __typename: v.string(),
  id: v.string(),
  ...v.entriesFromList(
    ['startTime', 'endTime', 'unit', 'newState', 'previousState'],
    orNull(v.string()),
  ),
  ...v.entriesFromList(
    ['amount', 'aggregate', 'total', 'mean', 'standardDeviation', 'windowSizeSeconds'],
    orNull(v.number()),
  ),
});

/**
 * A field added here must be added to `HealthRecord` too, because a plain `v.object` drops the
 * keys that it doesn't name.
 */
const QueryLatestRecords = defineQuery({
  document: /* GraphQL */ `
    query QueryLatestRecords($input: RecordsInput!) {
      records(input: $input) {
        edges {
          id
          ... on ConcreteQuantityRecord {
            startTime
            amount
            unit
          }
          ... on DeviceSyncEvent {
            startTime
            endTime
          }
          ... on SleepEvent {
            startTime
            newState
            previousState
          }
          ... on SleepMovementSummary {
            startTime
            endTime
            aggregate
            total
            mean
            standardDeviation
            windowSizeSeconds
          }
        }
      }
    }
  `,
  variables: v.object({ input: Input }),
  answer: v.object({ records: v.nullable(v.object({ edges: edgesOf('records', HealthRecord) })) }),
});

/**
 * Shares its name with the schema above. TypeScript keeps types and values apart, and just the
 * type is exported.
 */
export type Session = v.InferOutput<typeof Session>;
export type HealthRecord = v.InferOutput<typeof HealthRecord>;

/**
 * The chosen type picks the sessions, while the two nested inputs narrow what comes with each of
 * them: sleep events as `records`, and sleep architecture as `sessionRecords`.
 */
export async function requestLatestSessions(type: SessionType, fetchPolicy: FetchPolicy) {
  const { data } = await meshLineClient.query({
    query: QueryLatestSessions,
    variables: {
      input: { ...LATEST, type },
      recordsInput: { type: RecordType.SleepEvent },
      sessionRecordsInput: { types: [RecordType.SleepSessionArchitecture] },
    },
    fetchPolicy,
    errorPolicy: 'ignore',
  });
  // The schema lets `sessions` be null. Optional chaining turns that into undefined, on which
  // `useLatest` keeps the entries it has.
  return data?.sessions?.edges;
}

/**
 * The parameters match those of `LatestSource.request`, so the function can be used in a source as
 * it stands.
 */
export async function requestLatestRecords(type: RecordType, fetchPolicy: FetchPolicy) {
  const { data } = await meshLineClient.query({
    query: QueryLatestRecords,
    variables: { input: { ...LATEST, type } },
    fetchPolicy,
    errorPolicy: 'ignore',
  });
  return data?.records?.edges;
}
