import { DateTime } from 'luxon';

import { createPersonCheck } from '#platform/authentication';
import {
  type DataOf,
  isRefusedForGood,
  meshLineClient,
  MeshLineError,
  QueryProfileInfoForSettings,
  RecordType,
  translateGenderToSex,
  translateToGraphQlEthnicity,
  Unit,
} from '#platform/health-data';
import { createSerialQueue, guardNotNull, retry, TimeoutError } from '#platform/utilities';

import { getRivuzeDataSource } from '../getRivuzeDataSource';
import { readMeasurement, type UserProfile } from '../UserProfile';
import { MutationBatchPutQuantityRecords, MutationPutProfile } from './mutations';

type Stored = DataOf<typeof QueryProfileInfoForSettings>;

const RECORD_FORMS = {
  height: { type: RecordType.Height, unit: Unit.Distance_Meters },
  weight: { type: RecordType.Weight, unit: Unit.Mass_Kilograms },
};

const withoutGaps = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => guardNotNull(value)));

/** All fields except height and weight, with the service's names. */
function readPersonalFields(profile: UserProfile) {
  return withoutGaps({
    sex: translateGenderToSex(profile.gender),
    birthYear: profile.birthYear,
    birthMonth: profile.birthMonth,
    birthDay: profile.birthDay,
    rosselWrist: profile.deviceLocation,
    ethnicity: translateToGraphQlEthnicity(profile.ethnicity),
  });
}

async function putPersonalFields(changes: UserProfile, standIns: UserProfile, stored: Stored) {
  const changed = readPersonalFields(changes);
  if (Object.keys(changed).length === 0) return;

  const others = { ...readPersonalFields(standIns), ...withoutGaps(stored.userProfile ?? {}) };
  await meshLineClient.mutate({
    mutation: MutationPutProfile,
    variables: { profile: { ...others, ...changed } },
  });
}

async function putMeasurement(
  field: 'height' | 'weight',
  amount: number | undefined,
  stored: Stored,
) {
  const { type, unit } = RECORD_FORMS[field];
  const [latest] = stored[field].edges;
  // If the value is the latest already, it's no new measurement, and must not be stored as today's.
  if (!amount || (latest?.amount === amount && latest.unit === unit)) return;

  const time = DateTime.now().toISO();
  const dataSource = getRivuzeDataSource();
  const record = { dataSource, type, amount, unit, startTime: time, endTime: time };
  await meshLineClient.mutate({
    mutation: MutationBatchPutQuantityRecords,
    variables: { input: { records: [record] } },
  });
}

/**
 * Whether another attempt may help: after a broken connection, but not after a timeout, as the
 * person would have to wait three times.
 */
const mayPass = (error: unknown) =>
  error instanceof MeshLineError &&
  error.networkError !== null &&
  !(error.networkError instanceof TimeoutError) &&
  !isRefusedForGood(error);

const inTurn = createSerialQueue();

/**
 * Changes the current person's profile in the health data service. Fields that aren't in the
 * changes keep the service's present value, or get the one from `standIns` if it has none.
 *
 * If this rejects, what isn't stored by then won't be stored later. It can be called again, which
 * stores nothing twice.
 */
export async function setTELVOProfileFeatures(
  changes: UserProfile,
  standIns: UserProfile = {},
): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const height = readMeasurement(changes, 'height');
  const weight = readMeasurement(changes, 'weight');

  async function store() {
    const { data: stored } = await meshLineClient.query({
      query: QueryProfileInfoForSettings,
      fetchPolicy: 'network-only',
    });
    ensureSamePerson();

    const writes = [
      putPersonalFields(changes, standIns, stored),
      putMeasurement('height', height, stored),
      putMeasurement('weight', weight, stored),
    ];
    // If one write is refused, the others still finish first, as the next call builds on them.
    await Promise.allSettled(writes);
    await Promise.all(writes);
  }
  await inTurn(() => retry(store, { retries: 1, shouldRetry: mayPass }));
}
