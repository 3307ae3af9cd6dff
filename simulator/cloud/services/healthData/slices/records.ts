/*
 * Reads and writes a person's records of one type through the shared record store. The input
 * schemas check only what the store and the resolvers rely on, and the GraphQL types check the
 * rest. Reading orders and cuts a copy of the stored list; writing marks each record with its
 * concrete type and hands the whole batch over.
 */
import * as v from 'valibot';

import { putRecords, recordsOf } from '../recordStore';
import { resolver, type Slice } from '../Slice';

/**
 * Checks the form but keeps the string, so a record is passed on with the offset it was sent with.
 */
const Instant = v.pipe(v.string(), v.isoTimestamp());

/**
 * A limit of 0 or less is refused, while null and a missing limit both mean no limit.
 */
const RecordsInput = v.object({
  type: v.string(),
  limit: v.nullish(v.pipe(v.number(), v.minValue(1))),
  order: v.nullish(v.string()),
});

/**
 * Loose, so that fields not named here, such as amount, unit and softwareMetadata, get through to
 * the store. A plain object schema would drop them.
 */
const QuantityRecord = v.looseObject({
  dataSource: v.looseObject({ type: v.string(), identifier: v.string() }),
  type: v.string(),
  startTime: Instant,
  endTime: Instant,
});

export const records: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      records(input: RecordsInput!): RecordsPage!
    }

    extend type Mutation {
      batchPutQuantityRecords(input: BatchPutQuantityRecordsInput!): [ConcreteQuantityRecord!]!
    }

    # Enums in the real schema. Here any member passes: the lists stand in src/platform/health-data/enums.
    scalar RecordType
    scalar Unit
    scalar DataSourceType

    enum SortOrder {
      Ascending
      Descending
    }

    input RecordsInput @invented {
      type: RecordType!
      limit: Int
      "By start time. Ascending, unless given."
      order: SortOrder
    }

    type RecordsPage {
      edges: [Record]
    }

    interface Record {
      id: ID!
      type: RecordType!
    }

    type ConcreteQuantityRecord implements Record {
      id: ID!
      type: RecordType!
      startTime: String!
      endTime: String!
      amount: Float!
      unit: Unit!
    }

    input BatchPutQuantityRecordsInput {
      records: [QuantityRecordInput!]! @invented
    }

    input QuantityRecordInput {
      dataSource: DataSourceInput!
      type: RecordType!
      "ISO 8601 with an offset, as the end is."
      startTime: String!
      endTime: String!
      amount: Float!
      unit: Unit!
    }

    input DataSourceInput {
      type: DataSourceType!
      identifier: String!
      softwareMetadata: SoftwareMetadataInput
    }

    input SoftwareMetadataInput {
      version: String
      platform: String
      platformVersion: String
    }
  `,
  resolvers: {
    records: resolver(v.object({ input: RecordsInput }), ({ input }, { personId }) => {
      // Copied because reverse works in place and would otherwise turn round the list that the
      // store handed out.
      const found = [...recordsOf(personId, input.type)];
      if (input.order === 'Descending') found.reverse();
      // Cut after ordering: Descending with a limit of 1 gives the latest record, not the
      // earliest. Null becomes undefined because slice would take null as 0 and return nothing.
      return { edges: found.slice(0, input.limit ?? undefined) };
    }),

    batchPutQuantityRecords: resolver(
      v.object({ input: v.object({ records: v.array(QuantityRecord) }) }),
      ({ input }, { personId }) =>
        putRecords(
          personId,
          input.records.map((record) => ({ ...record, __typename: 'ConcreteQuantityRecord' })),
        ),
    ),
  },
};
