import { Map, OrderedMap } from 'immutable';
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { Gender } from '#platform/health-data';
import { createLogger, ifReadable, readableItemsOf } from '#platform/utilities';

import {
  vbcScanAssetFactory,
  vbcScanCircumferenceDataFactory,
  vbcScanFactory,
  vbcScanSourceInfoFactory,
  type VbcScan,
} from '../store';

const log = createLogger('VbcScanStore');

const MEASURED = 'measured';

const COMMON_FIELDS = /* GraphQL */ `
  vbcSessionId
  startTime
  dataSource {
    identifier
    type
  }
`;
const PERSON_FIELDS = /* GraphQL */ `
  {
    sex
    ageInYears
    heightMeters
    weightKg
  }
`;

export const SCAN_FIELDS = /* GraphQL */ `
  ${COMMON_FIELDS}
  amount
  userMetadata ${PERSON_FIELDS}
  circumferenceData {
    waistHipRatio { amount }
    bmi { amount }
    ffmi { amount }
    mmp { amount }
  }
  bodyModelBetas {
    descriptor
    betaParameters
  }
  assets {
    assetId
    descriptor
  }
`;
export const MANUAL_ENTRY_FIELDS = /* GraphQL */ `
  ${COMMON_FIELDS}
  userMetadataVbcRecordHistory ${PERSON_FIELDS}
  bmi { amount }
`;

const Figure = v.pipe(v.number(), v.finite());

const Amount = v.pipe(
  ifReadable(v.object({ amount: Figure })),
  v.transform((quantity) => quantity?.amount),
);

const Person = v.object({
  sex: v.enum(Gender),
  ageInYears: Figure,
  heightMeters: Figure,
  weightKg: Figure,
});

/** A time in ISO 8601 with an offset. */
export const Time = v.pipe(
  v.string(),
  v.check((text) => DateTime.fromISO(text).isValid, 'expected a time'),
);

const commonEntries = {
  vbcSessionId: v.pipe(v.string(), v.nonEmpty()),
  startTime: Time,
  dataSource: ifReadable(
    v.object({ identifier: ifReadable(v.string()), type: ifReadable(v.string()) }),
  ),
};

/**
 * A scan or a weight. Each record is read separately, so that a broken one doesn't hide the others.
 */
export const HistoryRecord = v.looseObject({ __typename: v.string(), vbcSessionId: v.string() });
export type HistoryRecord = v.InferOutput<typeof HistoryRecord>;

const Scan = v.object({
  ...commonEntries,
  amount: Figure,
  userMetadata: Person,
  circumferenceData: ifReadable(
    v.object({ waistHipRatio: Amount, bmi: Amount, ffmi: Amount, mmp: Amount }),
  ),
  bodyModelBetas: ifReadable(
    readableItemsOf(
      'body models of a scan',
      v.object({ descriptor: v.string(), betaParameters: v.array(Figure) }),
    ),
  ),
  assets: v.fallback(
    readableItemsOf(
      'files of a scan',
      v.object({ assetId: v.pipe(v.string(), v.nonEmpty()), descriptor: v.string() }),
    ),
    [],
  ),
});

const ManualEntry = v.object({
  ...commonEntries,
  userMetadataVbcRecordHistory: Person,
  bmi: Amount,
});

function describeCommon(
  { vbcSessionId, startTime, dataSource }: v.InferOutput<typeof ManualEntry | typeof Scan>,
  person: v.InferOutput<typeof Person>,
) {
  return {
    sessionId: vbcSessionId,
    scanStartTime: DateTime.fromISO(startTime),
    gender: person.sex,
    ageInYears: person.ageInYears,
    heightInMeters: person.heightMeters,
    weightInKg: person.weightKg,
    sourceInfo: vbcScanSourceInfoFactory({
      dataSourceIdentifier: dataSource?.identifier,
      dataType: dataSource?.type,
      startTime,
    }),
  };
}

const HistoryScan = v.pipe(
  Scan,
  v.transform((record): VbcScan => {
    const { amount, circumferenceData, bodyModelBetas, assets } = record;
    return vbcScanFactory({
      ...describeCommon(record, record.userMetadata),
      recordType: 'VbcScanRecord',
      vbf: Math.round(amount * 10) / 10,
      circumferenceData: circumferenceData
        ? vbcScanCircumferenceDataFactory(circumferenceData)
        : undefined,
      bodyModelBetas: bodyModelBetas?.find(({ descriptor }) => descriptor === MEASURED)
        ?.betaParameters,
      assets: Map(assets.map((asset) => [asset.assetId, vbcScanAssetFactory(asset)])),
    });
  }),
);

const HistoryManualEntry = v.pipe(
  ManualEntry,
  v.transform((record): VbcScan =>
    vbcScanFactory({
      ...describeCommon(record, record.userMetadataVbcRecordHistory),
      recordType: 'VbcManualWeightEntryRecord',
      circumferenceData: vbcScanCircumferenceDataFactory({ bmi: record.bmi }),
    }),
  ),
);

export function readScans(records: Iterable<unknown>): OrderedMap<string, VbcScan> {
  const scans = [...records].flatMap((record) => {
    const isScan = v.is(HistoryRecord, record) && record.__typename === 'VbcRecord';
    const { success, output, issues } = v.safeParse(
      isScan ? HistoryScan : HistoryManualEntry,
      record,
    );
    if (success) return [output];
    // The value isn't logged, as it is health data.
    const place = v.getDotPath(issues[0]) ?? 'its root';
    log.error(`A record of the history can't be read at ${place}, and is left out`);
    return [];
  });
  return OrderedMap(scans.map((scan) => [scan.sessionId, scan]));
}
