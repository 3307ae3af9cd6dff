import { Map } from 'immutable';
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { Gender, readableItemsOf } from '#platform/health-data';

import {
  vbcScanAssetFactory,
  vbcScanCircumferenceDataFactory,
  vbcScanFactory,
  vbcScanSourceInfoFactory,
  type VbcScan,
} from '../store';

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
  v.nullish(v.object({ amount: Figure })),
  v.transform((quantity) => quantity?.amount),
);

const Person = v.object({
  sex: v.enum(Gender),
  ageInYears: Figure,
  heightMeters: Figure,
  weightKg: Figure,
});

const commonEntries = {
  vbcSessionId: v.pipe(v.string(), v.nonEmpty()),
  startTime: v.pipe(
    v.string(),
    v.check((text) => DateTime.fromISO(text).isValid, 'expected a time'),
  ),
  dataSource: v.nullish(v.object({ identifier: v.string(), type: v.string() })),
};

const Scan = v.object({
  ...commonEntries,
  amount: Figure,
  userMetadata: Person,
  circumferenceData: v.nullish(
    v.object({ waistHipRatio: Amount, bmi: Amount, ffmi: Amount, mmp: Amount }),
  ),
  bodyModelBetas: v.nullish(
    readableItemsOf(v.object({ descriptor: v.string(), betaParameters: v.array(Figure) })),
  ),
  assets: v.nullish(
    readableItemsOf(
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

export const HistoryScan = v.pipe(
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

export const HistoryManualEntry = v.pipe(
  ManualEntry,
  v.transform((record): VbcScan =>
    vbcScanFactory({
      ...describeCommon(record, record.userMetadataVbcRecordHistory),
      recordType: 'VbcManualWeightEntryRecord',
      circumferenceData: vbcScanCircumferenceDataFactory({ bmi: record.bmi }),
    }),
  ),
);
