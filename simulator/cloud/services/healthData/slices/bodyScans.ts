/*
 * Answers the history of body scans page by page, and stores new scans and weights entered by
 * hand. Both writes share one resolver, which marks the record with its `__typename`. That mark
 * later decides which member of the union a record is, and under which name its user metadata is
 * shown. Every record leaves through `describe`, whether it was just written or read for a page.
 * Paging needs no state between requests, since the token itself says where to go on.
 */
import * as v from 'valibot';

import { bodyScansOf, MANUAL_ENTRY, putBodyScan, SCAN } from '../bodyScans';
import type { StoredRecord } from '../recordStore';
import { InvalidInputError, resolver, type Slice } from '../Slice';

/**
 * Both sizes are also printed into the schema's description of `limit`, so a change here reaches
 * the clients' documentation too.
 */
const USUAL_PAGE = 10;
const LARGEST_PAGE = 100;

const Instant = v.pipe(v.string(), v.isoTimestamp());

/** GraphQL has already checked these fields against the schema. */
const Scan = v.looseObject({
  vbcSessionId: v.pipe(v.string(), v.nonEmpty()),
  dataSource: v.looseObject({ type: v.string(), identifier: v.string() }),
  startTime: Instant,
  endTime: Instant,
  userMetadata: v.object({
    sex: v.picklist(['Female', 'Male']),
    ageInYears: v.number(),
    heightMeters: v.number(),
    weightKg: v.number(),
  }),
});

/**
 * Null and a missing value mean the same: the first page, and 10 records. A limit of 0 or 101 is
 * refused, not cut to fit.
 */
const HistoryInput = v.object({
  pagingToken: v.nullish(v.string()),
  limit: v.nullish(v.pipe(v.number(), v.minValue(1), v.maxValue(LARGEST_PAGE)), USUAL_PAGE),
});

/** A token that sorts records by time, and marks where the next page begins. */
const tokenOf = ({ startTime, id }: StoredRecord) => `${new Date(startTime).toISOString()} ${id}`;

/**
 * Turns a stored record into what the schema promises. A source without a type becomes null as a
 * whole, because `VbcDataSource` may not lack its type. The metadata moves to
 * `userMetadataVbcRecordHistory` for an entry by hand.
 */
function describe(record: StoredRecord) {
  const { __typename, userMetadata, dataSource, ...rest } = record;
  return {
    ...rest,
    __typename,
    dataSource: dataSource.type ? dataSource : null,
    [__typename === SCAN ? 'userMetadata' : 'userMetadataVbcRecordHistory']: userMetadata,
  };
}

function pageOf(personId: string, { pagingToken, limit }: v.InferOutput<typeof HistoryInput>) {
  // Checks the form alone, a time and an id as in "2025-06-13T13:00:00.000Z a". No record has to
  // match: a token is compared, not looked up, so it still works when its scan has been deleted.
  if (pagingToken && !/^\d{4}-\S+Z ./.test(pagingToken)) {
    throw new InvalidInputError("The paging token can't be read.");
  }
  // Comparing text works because `toISOString` gives UTC at a fixed width, whatever offset the
  // record came with. Scans of the same instant are ordered by their id. The comparison is strict,
  // so the scan that the token names isn't given again, and newer ones stay out of later pages.
  const older = bodyScansOf(personId)
    .filter((record) => !pagingToken || tokenOf(record) < pagingToken)
    .toSorted((a, b) => (tokenOf(a) < tokenOf(b) ? 1 : -1));
  const page = older.slice(0, limit);
  // With 12 scans and a limit of 10, 12 > 10 gives the token of the tenth. The next page has 2 of
  // 2 and ends with null, as does a history of exactly 10. An empty page has no last record, and
  // gets null too.
  const last = page.at(-1);
  return {
    vbcResult: page.map(describe),
    paginationToken: { nextToken: last && older.length > page.length ? tokenOf(last) : null },
  };
}

/**
 * If the store gives no record back, that goes out as it is, and GraphQL makes an error of it,
 * since both mutations promise a record.
 */
const write = (__typename: typeof SCAN | typeof MANUAL_ENTRY) =>
  resolver(v.object({ input: Scan }), ({ input }, { personId }) => {
    // The typename follows the spread, so the mutation decides it and not the input, which is
    // loose and could bring its own.
    const stored = putBodyScan(personId, { ...input, __typename });
    return stored && describe(stored);
  });

const RECORD = `
  id: ID!
  type: RecordType!
  startTime: String!
  endTime: String!
  vbcSessionId: ID!
  dataSource: VbcDataSource @unpromised
`;

const NEW_RECORD = `
  vbcSessionId: ID!
  dataSource: DataSourceInput!
  "ISO 8601 with an offset, as the end is."
  startTime: String!
  endTime: String!
  userMetadata: VbcUserMetadataInput!
`;

const USER_METADATA = `
  sex: Sex! @invented
  ageInYears: Int!
  heightMeters: Float!
  weightKg: Float!
`;

const BETAS = `
  descriptor: VbcBetasDescriptor!
  betaParameters: [Float!]!
`;

const ASSET = `
  assetId: ID!
  descriptor: VbcAssetDescriptor!
`;

/**
 * One list for the output and the input, so a measure added here can be both sent and read. For
 * "bmi" it yields `bmi: Quantity` in one and `bmi: QuantityInput` in the other, and neither is
 * required.
 */
const MEASURES = ['waistHipRatio', 'bmi', 'ffmi', 'mmp'];
const measuresAs = (type: string) => MEASURES.map((name) => `${name}: ${type}`).join('\n');

/** The body scans and the weights entered by hand, as records of the type "VisualBodyComposition". */
export const bodyScans: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      "The newest first."
      vbcRecordHistory(input: VbcRecordHistoryInput!): VbcRecordHistory
    }

    extend type Mutation {
      "With a known session id it answers the stored record, unchanged. So does the other."
      putVisualBodyComposition(input: PutVisualBodyCompositionInput!): VbcRecord! @invented
      putVbcManualWeightEntry(input: PutVbcManualWeightEntryInput!): VbcManualWeightEntry! @invented
    }

    input VbcRecordHistoryInput @invented {
      "The nextToken of the page before."
      pagingToken: String
      "${USUAL_PAGE}, unless given, and ${LARGEST_PAGE} at most."
      limit: Int
    }

    type VbcRecordHistory {
      vbcResult: [VbcHistoryRecord]
      paginationToken: VbcPaginationToken
    }
    type VbcPaginationToken {
      "Null on the last page."
      nextToken: String
    }

    union VbcHistoryRecord = VbcRecord | VbcManualWeightEntry

    type VbcRecord implements Record {
      ${RECORD}
      "The body fat."
      amount: Float!
      unit: Unit!
      userMetadata: VbcUserMetadata
      circumferenceData: VbcCircumferenceData @unpromised
      bodyModelBetas: [VbcBodyModelBetas] @unpromised
      assets: [VbcAsset] @unpromised
    }

    type VbcManualWeightEntry implements Record @invented @unpromised {
      ${RECORD}
      userMetadataVbcRecordHistory: VbcUserMetadata
      bmi: Quantity
    }

    type VbcDataSource {
      identifier: String!
      type: DataSourceType!
    }
    type VbcUserMetadata { ${USER_METADATA} }
    type VbcCircumferenceData { ${measuresAs('Quantity')} }
    type VbcBodyModelBetas { ${BETAS} }
    type VbcAsset { ${ASSET} }

    enum VbcBetasDescriptor @invented { measured predicted }
    enum VbcAssetDescriptor @invented { front left back right textureMap vertices }

    input PutVisualBodyCompositionInput {
      ${NEW_RECORD}
      amount: Float!
      unit: Unit!
      circumferenceData: VbcCircumferenceDataInput
      bodyModelBetas: [VbcBodyModelBetasInput!]
      assets: [VbcAssetInput!]!
    }
    input PutVbcManualWeightEntryInput {
      ${NEW_RECORD}
      bmi: QuantityInput
    }
    input VbcUserMetadataInput { ${USER_METADATA} }
    input VbcCircumferenceDataInput { ${measuresAs('QuantityInput')} }
    input VbcBodyModelBetasInput { ${BETAS} }
    input VbcAssetInput { ${ASSET} }

    extend input SoftwareMetadataInput {
      algorithmVersion: [AlgorithmVersionInput!]
    }
    input AlgorithmVersionInput {
      algorithm: String!
      version: String!
    }
  `,
  resolvers: {
    vbcRecordHistory: resolver(v.object({ input: HistoryInput }), ({ input }, { personId }) =>
      pageOf(personId, input),
    ),
    putVisualBodyComposition: write(SCAN),
    putVbcManualWeightEntry: write(MANUAL_ENTRY),
  },
};
